import type { supplement } from './supplement';
import type en from './tables/en';
import type { own as zhOwn } from './tables/zh';

/** Keys that have a text in every language, if only the English one. */
export type MessageKey = keyof typeof en | keyof typeof supplement;
/** Keys that only some languages have a text for. Elsewhere they read as undefined and their place stays empty. */
export type OwnKey = keyof typeof zhOwn;

export type MessageTable = { readonly [key: string]: string };

/** The languages a device can choose. `in` is the older code for Indonesian that some devices report. */
export type LanguageCode =
  | 'en'
  | 'zh'
  | 'ko'
  | 'ja'
  | 'in'
  | 'id'
  | 'ms'
  | 'vi'
  | 'ar'
  | 'th'
  | 'de'
  | 'es'
  | 'fa'
  | 'fr'
  | 'it'
  | 'pt'
  | 'ru'
  | 'tr';

type Loader = () => Promise<{ default: MessageTable }>;

/** The tables, each a file of its own that is loaded only when its language is chosen. */
export const tables = {
  en: () => import('./tables/en'),
  zh: () => import('./tables/zh'),
  ko: () => import('./tables/ko'),
  ja: () => import('./tables/ja'),
  in: () => import('./tables/id'),
  id: () => import('./tables/id'),
  ar: () => import('./tables/ar'),
  th: () => import('./tables/th'),
} satisfies { [code in LanguageCode]?: Loader };

/** The code for a device's language tag; English where there is no table. Region and script never matter. */
export function languageOf(tag: string): keyof typeof tables {
  const code = tag.split(/[-_]/, 1)[0] ?? '';
  return Object.hasOwn(tables, code) ? (code as keyof typeof tables) : 'en';
}
