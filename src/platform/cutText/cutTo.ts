/** Widths in font sizes, on the safe side for the app's font. */
const NARROW = 0.34;
const SMALL = 0.64;
const LARGE = 0.79;
const SQUARE = 1;

function widthOf(sign: string): number {
  // Chinese, Japanese and Korean signs, and after them emojis.
  if ((sign.codePointAt(0) ?? 0) >= 0x2e80 || /[mMW@]/.test(sign)) return SQUARE;
  if (/[ .,:;'|!iIjl]/.test(sign)) return NARROW;
  return /[A-Zw]/.test(sign) ? LARGE : SMALL;
}

/** The estimated width of a text in font sizes. */
export const widthIn = (text: string) =>
  [...text].reduce((width, sign) => width + widthOf(sign), 0);

/** The beginning of a text that fits into this width, in font sizes. Words are not cut. */
export function cutTo(text: string, width: number): string {
  let [end, used, fits] = [0, 0, 0];
  for (const sign of text) {
    used += widthOf(sign);
    end += sign.length;
    // Leaves room for "…".
    if (used + SQUARE <= width) fits = end;
  }
  const shown = used <= width ? text : `${text.slice(0, fits).trimEnd()}…`;
  return shown.replaceAll(' ', '\u00a0');
}
