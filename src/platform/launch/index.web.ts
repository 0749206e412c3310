import { languageTag } from '../lang';

export function forceRTL(on: boolean): void {
  document.documentElement.dir = on ? 'rtl' : 'ltr';
}

/** Nothing to do: `dir` turns only styles that say start and end. */
export const swapLeftRight = (_on: boolean): void => {};

const RIGHT_TO_LEFT = /^(ar|fa|he|ur)\b/;

/** Tells the language of the app's texts, and turns the layout for the device's language. */
export function followLanguage(texts: string): void {
  document.documentElement.lang = texts;
  forceRTL(RIGHT_TO_LEFT.test(languageTag()));
}

/** The page shows its picture by itself (`public/index.html`). */
export const keepFirstPicture = (): void => {};
export const dropFirstPicture = (): void => document.getElementById('launch')?.remove();
