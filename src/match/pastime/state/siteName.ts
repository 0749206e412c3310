/** A site's common name: its host without prefix and ending. */
export function siteName(url: string): string {
  const name = new URL(url).host
    .replace(/^(?:m|www)\./, '')
    .replace(/\.tw$/, '')
    .replace(/\.com$/, '');
  return name.charAt(0).toUpperCase() + name.slice(1);
}
