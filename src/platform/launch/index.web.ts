import '../focus/arrowKeys';
import { readsFromRight } from '../lang/index.web';

export function forceRTL(on: boolean): void {
  document.documentElement.dir = on ? 'rtl' : 'ltr';
}

/** Nothing to do: `dir` turns only styles that say start and end. */
export const swapLeftRight = (_on: boolean): void => {};

/** Tells the language of the app's texts, and turns the layout for the device's language. */
export function followLanguage(texts: string): void {
  document.documentElement.lang = texts;
  forceRTL(readsFromRight());
}

/** The page shows its picture by itself (`public/index.html`). */
export const keepFirstPicture = (): void => {};
export const dropFirstPicture = (): void => document.getElementById('launch')?.remove();
