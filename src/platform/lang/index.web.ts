/** The browser's language; `?lang=zh-TW` in the address chooses another. */
export const languageTag = (): string =>
  new URLSearchParams(globalThis.location?.search).get('lang') ??
  globalThis.navigator?.language ??
  'en';

export const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';
