import { withSigns } from '@/core/withSigns';

/** A piece of a text, and how it is written. */
export interface Span {
  readonly text: string;
  readonly isStrong?: boolean;
  readonly isSlanted?: boolean;
  readonly isUnderlined?: boolean;
  /** The address that it leads to. */
  readonly link?: string;
}

type Look = Omit<Span, 'text'>;

const looks: Readonly<Record<string, Look>> = {
  b: { isStrong: true },
  strong: { isStrong: true },
  i: { isSlanted: true },
  em: { isSlanted: true },
  u: { isUnderlined: true },
};
/** These begin a new line. */
const breaks = ['br', 'p', 'div', 'li'];
/** What stands in these is no text. */
const hidden = /<(script|style|template|title)\b[\s\S]*?(?:<\/\1\s*>|$)|<!--[\s\S]*?(?:-->|$)/gi;

const TAG = /<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const LINK = /\shref\s*=\s*(?:"\s*(https?:\/\/[^"\s]+)\s*"|'\s*(https?:\/\/[^'\s]+)\s*')/i;

/**
 * Reads the simple markup of official posts: strong, slanted and underlined words, new lines, and links to web pages.
 * Everything else is left out, and nothing of it ever becomes part of a page.
 */
export function readMarkup(markup: string): Span[] {
  const source = markup.replace(hidden, '');
  const spans: Span[] = [];
  const open: { tag: string; look: Look }[] = [];
  let end = 0;

  function add(text: string) {
    const isAtStart = spans.length === 0 || spans.at(-1)?.text.endsWith('\n');
    const words = withSigns(isAtStart ? text.replace(/^\s+/, '') : text);
    if (words) spans.push(Object.assign({ text: words }, ...open.map(({ look }) => look)));
  }

  for (const { 0: all, 1: slash, 2: name = '', 3: attributes = '', index } of source.matchAll(
    TAG,
  )) {
    add(source.slice(end, index).replace(/\s+/g, ' '));
    end = index + all.length;
    const tag = name.toLowerCase();
    if (
      breaks.includes(tag) &&
      spans.length > 0 &&
      (tag === 'br' || !spans.at(-1)?.text.endsWith('\n'))
    )
      spans.push({ text: '\n' });
    if (slash) {
      const place = open.findLastIndex((one) => one.tag === tag);
      if (place >= 0) open.splice(place, 1);
      continue;
    }
    const [, double, single] = (tag === 'a' && LINK.exec(attributes)) || [];
    const link = double ?? single;
    const look = link ? { link: withSigns(link) } : looks[tag];
    if (look) open.push({ tag, look });
  }
  add(source.slice(end).replace(/\s+/g, ' '));
  while (spans.at(-1)?.text.trim() === '') spans.pop();
  return spans;
}
