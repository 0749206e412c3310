import { withSigns } from './withSigns';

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
/** These stand on lines of their own. */
const blocks = ['p', 'div', 'li'];
/** What stands in these is no text. */
const hidden = /<(script|style|template|title)\b[\s\S]*?(?:<\/\1\s*>|$)|<!--[\s\S]*?(?:-->|$)/gi;

const TAG = /<(\/?)([a-z][a-z0-9]*)((?:"[^"]*"|'[^']*'|[^'">])*)>/gi;
const ATTRIBUTE = /([^\s"'=]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"'>]+))/g;

/** Where a link leads, if that is a web page. */
function addressIn(attributes: string): string | undefined {
  const all = [...attributes.matchAll(ATTRIBUTE)];
  const [, , ...values] = all.find(([, name]) => name?.toLowerCase() === 'href') ?? [];
  const address = withSigns(values.find(Boolean) ?? '').trim();
  return /^https?:\/\/\S+$/i.test(address) ? address : undefined;
}

/**
 * Reads the simple markup of what the service writes: strong, slanted and underlined words, new lines, and links to web pages.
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

  for (const found of source.matchAll(TAG)) {
    const [all, slash, name = '', attributes = ''] = found;
    const tag = name.toLowerCase();
    add(source.slice(end, found.index).replace(/\s+/g, ' '));
    end = found.index + all.length;

    const isLineOpen = spans.length > 0 && !spans.at(-1)?.text.endsWith('\n');
    if (tag === 'br' || (blocks.includes(tag) && isLineOpen)) spans.push({ text: '\n' });
    if (slash) {
      const place = open.findLastIndex((one) => one.tag === tag);
      if (place >= 0) open.splice(place, 1);
      continue;
    }
    const link = tag === 'a' ? addressIn(attributes) : undefined;
    const look = link ? { link } : looks[tag];
    if (look) open.push({ tag, look });
  }
  add(source.slice(end).replace(/\s+/g, ' '));
  while (spans.at(-1)?.text.trim() === '') spans.pop();
  return spans;
}
