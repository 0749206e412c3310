interface TextPart {
  text: string;
  /** A web address that the part leads to. */
  href?: string;
}

const LINK = /<a\s[^>]*?href\s*=\s*(["'])(.*?)\1[^>]*>(.*?)<\/a>/gis;
const WEB = /^https?:\/\//i;

/**
 * Splits a text at links to web pages, as the service's own accounts write them. All other markup stays text, since
 * every member can write it.
 */
export function linkParts(text: string): TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  for (const { 0: link, 2: href = '', 3: label = '', index } of text.matchAll(LINK)) {
    if (!WEB.test(href)) continue;
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: label, href });
    end = index + link.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}
