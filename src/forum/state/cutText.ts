import type { Span } from '@/core/readMarkup';

/** How many lines of a post a list shows. */
export const MOST_LINES = 3;

const SHORT_LINE = 10;
/** As much room as "...more" takes. */
const MARKER = 7;

/** Signs as they are seen: a flag, or whatever is joined to one, goes or stays as a whole. */
const SIGN =
  /[\u{1f1e6}-\u{1f1ff}]{2}|[\s\S](?:[\u0300-\u036f\ufe0f\u20e3\u{1f3fb}-\u{1f3ff}]|\u200d[\s\S])*/gu;

/**
 * How much of a longer text fits into three lines, with a marker behind it. Nothing for a text that fits as it is.
 */
export function fittingLength(lines: readonly string[]): number | undefined {
  if (lines.length <= MOST_LINES) return undefined;
  const [last = '', ...before] = lines.slice(0, MOST_LINES).reverse();
  // The marker begins with points of its own.
  return before.join('').length + withRoom(last).replace(/[.,;:]+$/, '').length;
}

function withRoom(line: string): string {
  const words = line.trimEnd();
  const signs = words.match(SIGN) ?? [];
  // Behind the end of a paragraph there is room.
  if (/[\r\n\u21b5]/.test(line) || signs.length <= SHORT_LINE) return words;
  const kept = signs.slice(0, -MARKER).join('');
  // No word is cut in the middle, where words have ends.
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
