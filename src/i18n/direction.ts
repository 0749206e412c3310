import { isRightToLeft } from '@/platform/lang';

const LETTER = /[A-Za-z\u200E\u200F\u00C0-\u1FFF\u2C00-\uD7FF\uF900-\uFEFC]/;
const READ_FROM_RIGHT = /[\u200F\u0590-\u08FF\uFB1D-\uFEFC]/;
const APART = /\u2068[^\u2069]*\u2069/g;

/** Which way a text runs. Its first letter decides, for phones and browsers as well. */
export function directionOf(text: string): 'ltr' | 'rtl' | undefined {
  const [letter] = LETTER.exec(text.replace(APART, '')) ?? [];
  if (!letter) return undefined;
  return READ_FROM_RIGHT.test(letter) ? 'rtl' : 'ltr';
}

/** An invisible letter. What begins with it runs as the app does, whatever others have written there. */
export const appDirection = () => (isRightToLeft() ? '\u200F' : '\u200E');

/** A name or another word as it stands in a text: one that runs the other way doesn't turn the text around. */
export function within(text: string, word: string): string {
  const [outer, inner] = [directionOf(text), directionOf(word)];
  // An invisible sign behind an address would become a part of its link.
  if (!outer || !inner || outer === inner || word.includes('://')) return word;
  return `\u2068${word}\u2069`;
}
