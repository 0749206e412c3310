/*
 * Turns a link into a title, description and picture. Links that the local world knows are
 * answered from a table; for the others readPage brings the HTML and the page's address, from
 * which previewOf reads the meta tags and the title. A throw on the way ends as an empty object,
 * so callers must expect fields to be missing.
 */
import { withSigns } from '@/core/withSigns';
import { readPage } from '../http/readPage';
import { webPages } from '../seed/written/webPages';
import type { World } from '../world/World';

const LONGEST = 300;

const attribute = (tag: string, name: string): string | undefined => {
  const [, double, single] =
    new RegExp(`\\s${name}\\s*=\\s*(?:"([^"]*)"|'([^']*)')`, 'i').exec(tag) ?? [];
  return double ?? single;
};

/** A page's description of itself, preferably that for previews. */
export function previewOf(html: string, address: URL) {
  const said = new Map<string, string>();
  for (const [tag] of html.matchAll(/<meta\s[^>]{1,2000}>/gi)) {
    const name = attribute(tag, 'property') ?? attribute(tag, 'name');
    const content = attribute(tag, 'content');
    // An empty content is dropped here, which lets a fallback take its place. Of several tags with
    // one name the last wins.
    if (name && content) said.set(name.toLowerCase(), content);
  }
  const [, heading] = /<title[^>]{0,200}>([^<]{1,1000})/i.exec(html) ?? [];
  const text = (...found: (string | undefined)[]) =>
    withSigns(found.find(Boolean) ?? '')
      .replace(/\s+/g, ' ')
      .trim()
      .slice(0, LONGEST) || undefined;
  const image = text(said.get('og:image'));
  // A relative picture is resolved against the page: /a.png on a page at /news/today becomes
  // /a.png on the same host. The constructor throws for what canParse refuses, so the order
  // matters.
  const picture = image && URL.canParse(image, address.href) ? new URL(image, address) : undefined;
  return {
    title: text(said.get('og:title'), heading),
    description: text(said.get('og:description'), said.get('description')),
    picture: picture && /^https?:$/.test(picture.protocol) ? picture.href : undefined,
  };
}

/** The local world knows some pages; others are fetched. Without an answer there is no preview. */
export async function linkPreview(world: World, link: string) {
  const { emoji, ...known } = webPages[link] ?? {};
  if (emoji) return { ...known, picture: world.files.address(`/pictures/scene/${emoji}.webp`) };
  try {
    const { html, address } = await readPage(link);
    return previewOf(html, address);
  } catch {
    return {};
  }
}
