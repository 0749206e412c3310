import { readdirSync } from 'node:fs';
import en from './en';

type Texts = { readonly [key: string]: string };

const english: Texts = en;
const files = readdirSync(__dirname).filter((file) => !/(^en|\.test)\.ts$/.test(file));

const placeholders = (text: string) => (text.match(/\{\w+\}/g) ?? []).sort().join('');

/** Scripts that join a sentence's pieces without blanks. */
const unspaced =
  /[\p{Script=Han}\p{Script=Hiragana}\p{Script=Katakana}\p{Script=Thai}\u3000-\u303f\uff00-\uffef]/u;

/** Pieces of a split sentence keep the blank at their edge, for they are drawn beside another text. */
const lostBlank = (source: string, text: string) =>
  [[source.at(0), text.at(0)] as const, [source.at(-1), text.at(-1)] as const].some(
    ([before, after]) => before === ' ' && after && after !== ' ' && !unspaced.test(after),
  );

/** These languages tell more of the withdrawal rules with the monthly threshold than English. */
const withdrawal = {
  withdrawView_withdrawDesc: '{0}',
  withdrawView_howToEarnMoreCatnipDesc: '{0}',
  withdrawView_howToWithdrawCashDesc: '{0}',
};

/** The placeholders of texts that show another choice of their values than the English ones. */
const otherPlaceholders: { [file: string]: Texts } = {
  'zh.ts': {
    ...withdrawal,
    fastLineupTime: '',
    fastLineupTimes: '',
    supportProgramsDescWeek1: '',
  },
  'ko.ts': { ...withdrawal, likeTabs_likeCountNotSufficient: '' },
  'ja.ts': { fastLineupTime: '', fastLineupTimes: '' },
  'ms.ts': { fastLineupTime: '', fastLineupTimes: '' },
};

test.each(files)('%s matches the English table', async (file) => {
  const { default: texts, own = {} } = (await import(`./${file}`)) as {
    default: Texts;
    own?: Texts;
  };
  const faults = Object.entries(texts).flatMap(([key, text]) => {
    const source = english[key];
    if (source === undefined) return key in own ? [] : [`${key}: unknown key`];
    const expected = otherPlaceholders[file]?.[key] ?? placeholders(source);
    if (placeholders(text) !== expected)
      return [`${key}: expected ${expected || 'no placeholder'}`];
    return lostBlank(source, text) ? [`${key}: lost its blank at the edge`] : [];
  });
  expect(faults).toEqual([]);
});
