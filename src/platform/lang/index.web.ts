/** The browser's language; `?lang=zh-TW` in the address chooses another. */
export const languageTag = (): string =>
  new URLSearchParams(globalThis.location?.search).get('lang') ??
  globalThis.navigator?.language ??
  'en';

export const isRightToLeft = (): boolean => document.documentElement.dir === 'rtl';

const RIGHT_TO_LEFT = /^(ar|fa|he|ur)\b/;
/** The direction of the browser's language, also before the page follows it. */
export const readsFromRight = (): boolean => RIGHT_TO_LEFT.test(languageTag());

export const lineStart = (): 'left' | 'right' | undefined =>
  readsFromRight() ? 'right' : undefined;
