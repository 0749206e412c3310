import { words } from '@/platform/words';
import { within } from './direction';
import { type LanguageCode, languageOf, type MessageKey, tables } from './languages';

/** Keys put together at run time from what a record names: a level, a gift's label, a language. */
type BuiltKey = `vlevelView_vipLevel${number}` | `giftLabel_${string}` | `lang${string}`;
type Texts = Record<MessageKey, string> & Partial<Record<BuiltKey, string>>;

let language: LanguageCode = 'en';

const localization = {
  /** The code of the chosen language. It stays the same until the app starts again. */
  get language() {
    return language;
  },

  getLanguage: () => language,

  /**
   * Fills the placeholders {0}, {1} … of any text, in one pass: a value that looks like a placeholder
   * stays as it is. Surplus values are ignored, a placeholder without a value stays.
   */
  formatString: (template = '', ...values: (string | number)[]) =>
    template.replace(/\{(\d)\}/g, (placeholder, index) =>
      within(template, String(values[index] ?? placeholder)),
    ),
};

/**
 * Every text the app shows, by key, in the member's language, else in English.
 * It is filled once, before any module that reads texts is loaded.
 */
export const Strings = localization as typeof localization & Readonly<Texts>;

/** Loads English and the language of the device. Without the latter's file the app speaks English until its next start. */
export async function loadStrings(deviceLanguage: string): Promise<void> {
  const code = languageOf(deviceLanguage);
  const [english, chosen] = await Promise.all([tables.en(), tables[code]().catch(() => undefined)]);
  if (chosen) language = code;
  Object.assign(localization, english.default, chosen?.default);
  Object.assign(words, {
    back: Strings.back,
    ok: Strings.ok,
    unreachable: Strings.signInView_networkError,
    late: Strings.tryAgainLater,
    advertisement: Strings.advertisement,
  });
}
