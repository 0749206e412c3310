import type en from './tables/en';

/** Every text of the app by key. */
export type MessageKey = keyof typeof en;
export type MessageTable = Partial<Record<string, string>>;

const english = () => import('./tables/en');

/** The languages the app speaks, by the code a device reports. Any other device language reads English. */
export const languages = {
  en: english,
} satisfies Record<string, () => Promise<{ default: MessageTable }>>;

export type LanguageCode = keyof typeof languages;

/** The code for a device's language tag. Region and script never matter. */
export function languageOf(tag: string): LanguageCode {
  const code = tag.split(/[-_]/, 1)[0] ?? '';
  return Object.hasOwn(languages, code) ? (code as LanguageCode) : 'en';
}
