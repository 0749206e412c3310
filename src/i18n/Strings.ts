import { type LanguageCode, languageOf, languages, type MessageKey } from './languages';

type Value = string | number;

class Localization {
  language: LanguageCode = 'en';

  getLanguage(): LanguageCode {
    return this.language;
  }

  /**
   * Fills the placeholders {0} to {9} of any text, in one pass: a value that looks like a placeholder
   * stays as it is. Surplus values are ignored, a placeholder without a value stays.
   */
  formatString(template: string | undefined, ...values: Value[]): string {
    return (template ?? '').replace(/\{(\d)\}/g, (placeholder, index) =>
      String(values[Number(index)] ?? placeholder),
    );
  }
}

/**
 * Every text the app shows, by key, in the member's language, else in English.
 * It is filled once, before any module that reads texts is loaded.
 */
export const Strings = new Localization() as Localization & {
  readonly [K in MessageKey]: string;
} & { readonly [builtKey: `${string}_${string}`]: string | undefined };

/** Loads English and the language of the device. Without the latter's file the app speaks English until its next start. */
export async function loadStrings(deviceLanguage: string): Promise<void> {
  const code = languageOf(deviceLanguage);
  const [english, chosen] = await Promise.all([
    languages.en(),
    languages[code]().catch(() => undefined),
  ]);
  Object.assign(Strings, english.default, chosen?.default);
  Strings.language = chosen ? code : 'en';
}
