import type en from './tables/en';

/** Keys that have a text in every language, if only the English one. */
export type MessageKey = keyof typeof en;

type MessageTable = { readonly [key: string]: string };

type Loader = () => Promise<{ default: MessageTable }>;

/** The tables, each a file of its own that is loaded only when its language is chosen. */
export const tables = {
  en: () => import('./tables/en'),
  zh: () => import('./tables/zh'),
  ko: () => import('./tables/ko'),
  ja: () => import('./tables/ja'),
  // Some devices report Indonesian by its older code.
  in: () => import('./tables/id'),
  id: () => import('./tables/id'),
  ar: () => import('./tables/ar'),
  th: () => import('./tables/th'),
  vi: () => import('./tables/vi'),
  ms: () => import('./tables/ms'),
  es: () => import('./tables/es'),
  pt: () => import('./tables/pt'),
  fr: () => import('./tables/fr'),
  de: () => import('./tables/de'),
  it: () => import('./tables/it'),
  ru: () => import('./tables/ru'),
  tr: () => import('./tables/tr'),
  fa: () => import('./tables/fa'),
} satisfies { [code: string]: Loader };

export type LanguageCode = keyof typeof tables;

/** The code for a device's language tag; English where there is no table. Region and script never matter. */
export function languageOf(tag: string): LanguageCode {
  const code = tag.split(/[-_]/, 1)[0] ?? '';
  return Object.hasOwn(tables, code) ? (code as LanguageCode) : 'en';
}
