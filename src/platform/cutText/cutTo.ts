/** In sizes of the font; in the app's own hardly a sign is wider than those of its kind here. */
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

/** The width of a text in sizes of its font, as far as can be known without drawing it. */
export const widthIn = (text: string) =>
  [...text].reduce((width, sign) => width + widthOf(sign), 0);

/** As much of a text as fits into so many sizes of its font. Its words stay together. */
export function cutTo(text: string, width: number): string {
  let [end, used, fits] = [0, 0, 0];
  for (const sign of text) {
    used += widthOf(sign);
    end += sign.length;
    // "…" needs a place of its own.
    if (used + SQUARE <= width) fits = end;
  }
  const shown = used <= width ? text : `${text.slice(0, fits).trimEnd()}…`;
  return shown.replaceAll(' ', '\u00a0');
}
