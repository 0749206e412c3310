/*
 * Checks how a device's language tag leads to a table, how English fills the gaps, and how
 * formatString places its values. The tests that swap the Chinese table go through stringsFor,
 * which loads a separate copy of the modules for each call. The last two load real tables into the
 * shared Strings.
 */
import type { tables } from './languages';
import { loadStrings, Strings } from './Strings';

/** The texts as a device with this language reads them after its start. */
async function stringsFor(tag: string, chinese: Promise<object>): Promise<typeof Strings> {
  let i18n = {} as typeof import('./Strings');
  // The chosen language and the texts live in module variables, so each case needs fresh modules,
  // or it would see the language of the one before. The table is replaced before loadStrings runs,
  // and only in this copy.
  await jest.isolateModulesAsync(async () => {
    const languages = require('./languages') as { tables: typeof tables };
    languages.tables.zh = () => chinese as ReturnType<typeof tables.zh>;
    i18n = require('./Strings');
    await i18n.loadStrings(tag);
  });
  return i18n.Strings;
}

// 'constructor' is a property that every plain object inherits; it must not pass for a language
// code.
test.each([
  ['zh-CN', 'zh'],
  ['zh_TW', 'zh'],
  ['en-GB', 'en'],
  ['nl', 'en'],
  ['constructor', 'en'],
])('a device set to %s reads the table %s', async (tag, code) => {
  // The table lacks retry on purpose: English is laid down first, so 'Retry' has to show through
  // in Chinese as well.
  const table = Promise.resolve({ default: { ok: '好' } });
  const texts = await stringsFor(tag, table);
  const { language, ok, retry } = texts;
  expect(texts.getLanguage()).toBe(code);
  expect({ language, ok, retry }).toEqual({
    language: code,
    ok: code === 'zh' ? '好' : 'OK',
    retry: 'Retry',
  });
});

test('a table that cannot be had leaves the app in English', async () => {
  const { language, ok, more } = await stringsFor('zh-TW', Promise.reject(new Error('offline')));
  expect({ language, ok, more }).toEqual({ language: 'en', ok: 'OK', more: 'More' });
});

test.each([
  ['values in the order of the language', '{1}/{0}', [3, 5], '5/3'],
  ['a value that looks like a placeholder', '{0} called {1}', ['{1}', 'Mia'], '{1} called Mia'],
  ['a price as it is', 'Pay {0}', ['$120.00'], 'Pay $120.00'],
  ['surplus values left out', 'Settled monthly', [3000], 'Settled monthly'],
  ['a placeholder without a value', '{0} of {1}', [0], '0 of {1}'],
  ['a name that runs the other way', '{0} called', ['מיה'], '\u2068מיה\u2069 called'],
  ['other braces', '{name} is {0}', [0.5], '{name} is 0.5'],
  ['no text', undefined, [1], ''],
])('formatString: %s', (_, template, values, text) => {
  expect(Strings.formatString(template, ...values)).toBe(text);
});

test('a text that names its value twice shows it twice', async () => {
  await loadStrings('en');
  expect(Strings.formatString(Strings.donationItemHint, 50)).toBe(
    'Donating 50 cans to the clan will increase individual activity points by 50.',
  );
});

test('a device that reports Indonesian by its older code reads Indonesian', async () => {
  await loadStrings('in-ID');
  expect([Strings.getLanguage(), Strings.ok]).toEqual(['in', 'Ya']);
});
