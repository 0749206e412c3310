import '../focus/arrowKeys';
import { languageTag, readsFromRight } from '../lang/index.web';

export function forceRTL(on: boolean): void {
  document.documentElement.dir = on ? 'rtl' : 'ltr';
}

/** Not needed: `dir` swaps only styles with start and end. */
export const swapLeftRight = (_on: boolean): void => {};

/** Sets the language of the texts, and the direction of the device's language. */
export function followLanguage(texts: string): void {
  // For "zh" alone browsers take the simplified shapes of signs.
  document.documentElement.lang = texts === 'zh' ? 'zh-Hant' : texts;
  forceRTL(readsFromRight());
  // The browser asks for pages in frames by itself, and would name its own language.
  // biome-ignore lint/suspicious/noDocumentCookie: not all browsers have another way
  document.cookie = `language=${languageTag()}; path=/; samesite=strict`;
}

/** The page itself shows its launch picture (`public/index.html`). */
export const keepFirstPicture = (): void => {};
export const dropFirstPicture = (): void => document.getElementById('launch')?.remove();
