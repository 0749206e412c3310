import { languageTag } from '.';

interface Said {
  readonly en: string;
  readonly zh: string;
  readonly ko: string;
}

/**
 * What the app says itself where a phone's systems speak, or before its translations have loaded. All else stands in
 * the tables of `i18n`.
 */
export function said({ en, zh, ko }: Said): string {
  const language = languageTag();
  if (language.startsWith('zh')) return zh;
  return language.startsWith('ko') ? ko : en;
}

export const advertisement = () => said({ en: 'Advertisement', zh: '廣告', ko: '광고' });
export const close = () => said({ en: 'Close', zh: '關閉', ko: '닫기' });
