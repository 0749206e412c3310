/*
 * Draws made-up people for the screens that hint at who is waiting: cards, lists of visitors,
 * pairs who once talked and a banner with a winking cat. Each person is computed from a number, so
 * the same picture comes out every time and nothing is random. The cut of the hair is chosen by
 * the caller, and from it comes the second, male set of cards and visitors. Most drawings are
 * functions of the language, which are handed over to be drawn per language; the history is called
 * directly with its question.
 */
import { cat } from '../../tools/pictures/cat';
import { boy, girl, type Person, person, roundPortrait } from '../../tools/pictures/person';
import { gradient, picture } from '../../tools/pictures/picture';
import { backdrop } from '../../tools/pictures/scenes';
import { at, box, disc, inBox, path } from '../../tools/pictures/shapes';
import { inLanguages, type Language, text } from '../../tools/pictures/text';
import { heart } from '../../tools/pictures/things';
import type { Paint } from '../../tools/pictures/tones';

const grounds = [
  girl.ground,
  boy.ground,
  ['#FFC98F', '#C4553F'],
  ['#8FE0C8', '#2F7A7C'],
  ['#C7A6FF', '#6A45B8'],
  ['#F5D27C', '#B8743A'],
];
/**
 * Six hairs, four skins, six shirts and six grounds are stepped through at different paces. Person
 * 1 and person 7 share hair, shirt and ground, but 3 % 4 and 21 % 4 give them different skins; an
 * exact repeat comes only after 12.
 */
const hairs: Paint[] = ['#4A2545', '#262B52', '#6B3A22', '#1F1B24', '#8A4A2A', '#3A3A52'];
const skins: Paint[] = ['#FFDCC4', '#F6C9A6', '#E8B08A', '#C98A66'];
const shirts: Paint[] = ['#FFC98F', '#8FE0C8', '#C7A6FF', '#F5D27C', '#F7A8B8', '#8FB4F5'];

/**
 * Wraps round at the end of the list, so any whole number from 0 up will do. The list must not be
 * empty: the cast would hide the undefined.
 */
const nth = <T>(list: T[], n: number) => list[n % list.length] as T;

/** People of all kinds, always the same ones. */
const somebody = (i: number, cut: Person['cut']): Person => ({
  hair: nth(hairs, i * 5 + 1),
  skin: nth(skins, i * 3),
  shirt: nth(shirts, i),
  ground: nth(grounds, i),
  cut,
});

const hello: Record<Language, string> = { tw: '哈囉！', en: 'Hello!', kr: '안녕!', mena: 'مرحبا!' };

/**
 * The tail starts inside the box, whose lower edge is at 15, and reaches down to 24. The width
 * comes from the caller, as the text is not measured.
 */
const bubble = (width: number, language: Language) =>
  box(width, 30, 15, 'white') +
  path('M-12 10L-20 24L2 14Z', 'white') +
  text(hello[language], { size: 16, language, colour: '#2C2838' });

/** Cards of people who are there; seen blurred, they invite to look closer. */
const people = (cut: Person['cut']) => (language: Language) =>
  picture(
    375,
    750,
    box(375, 750, 0, '#17181D'),
    ...Array.from({ length: 8 }, (_, i) => {
      const who = somebody(i, cut);
      const card = box(166, 172, 0, gradient(who.ground)) + at(0, 12, person(who), { scale: 1.05 });
      // Even numbers go left, odd ones right, and each pair starts a new row. Number 5 stands at
      // 91 across and -281 + 2 * 187 = 93 down. The cards 0, 3 and 6 greet, with the bubble added
      // after the rounded card so that it lies on top.
      return at(
        i % 2 ? 91 : -91,
        -281 + Math.floor(i / 2) * 187,
        inBox(166, 172, 16, card) + (i % 3 === 0 ? at(30, -62, bubble(84, language)) : ''),
      );
    }),
  );

/** Visitors one under the other, the newest on top. */
const visitors = (cut: Person['cut']) => (language: Language) =>
  picture(
    375,
    750,
    box(375, 750, 0, '#17181D'),
    ...Array.from({ length: 8 }, (_, i) =>
      at(
        0,
        -328 + i * 94,
        at(-136, 0, roundPortrait(somebody(i + 3, cut), 34)) +
          at(-28 + (i % 3) * 8, -12, box(110 + (i % 3) * 16, 14, 7, '#D9DAE3', 0.9)) +
          at(-8, 12, box(150, 10, 5, '#8A8D9C', 0.7)) +
          (i % 2 ? at(136, 0, heart(26, 'rose')) : at(126, 0, bubble(78, language))),
      ),
    ),
  );

/** Pairs with a heart between them, the last ones fading, under a question. */
const history = (words: string, language: Language) =>
  picture(
    375,
    420,
    ...[1, 0.75, 0.4].map((opacity, row) =>
      at(
        0,
        -82 + row * 116,
        at(-66, 0, roundPortrait(somebody(row + 1, 'long'), 46)) +
          at(66, 0, roundPortrait(somebody(row + 3, 'short'), 46)) +
          disc(19, '#0A0A0C') +
          at(0, 1, heart(24, 'rose')),
        { opacity },
      ),
    ),
    at(0, -182, text(words, { size: 24, language })),
  );

const wink = (language: Language) =>
  backdrop(
    375,
    170,
    { colours: ['#8F5BF0', '#4F2FB0'], from: [-0.2, 0.1] },
    at(-74, 18, cat('wink'), { scale: 1.1 }),
    at(70, -22, bubble(96, language), { scale: 1.45 }),
  );

/** Men are shown women, everybody else is shown men. */
export const teasers = {
  ...inLanguages('img_star_hint', people('long')),
  ...inLanguages('img_star_hint_male', people('short')),
  ...inLanguages('img_viewers', visitors('long')),
  ...inLanguages('img_viewers_male', visitors('short')),
  ...inLanguages('img_wink_banner', wink),
  img_match_history_vip: history('你們聊過，還記得嗎？', 'tw'),
  img_match_history_vip_en: history('You talked. Remember?', 'en'),
  img_match_history_vip_kr: history('함께 나눈 대화, 기억나요?', 'kr'),
};
