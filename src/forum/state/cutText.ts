import type { Span } from '@/core/readMarkup';

/** The lines of a post that a list shows. */
export const MOST_LINES = 3;

const SHORT_LINE = 10;
/** The length of "...more". */
const MARKER = 7;

/** Visible characters: a flag, or a joined emoji, is never cut. */
const SIGN =
  /[\u{1f1e6}-\u{1f1ff}]{2}|[\s\S](?:[\u0300-\u036f\ufe0f\u20e3\u{1f3fb}-\u{1f3ff}]|\u200d[\s\S])*/gu;

/** The length of the text that fits into three lines with "...more"; undefined for a text that fits whole. */
export function fittingLength(lines: readonly string[]): number | undefined {
  if (lines.length <= MOST_LINES) return undefined;
  const [last = '', ...before] = lines.slice(0, MOST_LINES).reverse();
  // The marker begins with dots of its own.
  return before.join('').length + withRoom(last).replace(/[.,;:]+$/, '').length;
}

function withRoom(line: string): string {
  const words = line.trimEnd();
  const signs = words.match(SIGN) ?? [];
  // The end of a paragraph leaves room.
  if (/[\r\n\u21b5]/.test(line) || signs.length <= SHORT_LINE) return words;
  const kept = signs.slice(0, -MARKER).join('');
  // Words are not cut in the middle, in languages with spaces.
  const [, whole] = /^([\s\S]*\S)\s+\S{0,12}$/.exec(kept) ?? [];
  return whole && /\S/.test(words[kept.length] ?? '') ? whole : kept.trimEnd();
}

/** The beginning of a text. */
export function cutSpans(spans: readonly Span[], length = Number.POSITIVE_INFINITY): Span[] {
  let left = length;
  return spans.flatMap((span) => {
    const text = span.text.slice(0, left);
    left -= text.length;
    return text ? [{ ...span, text }] : [];
  });
}
