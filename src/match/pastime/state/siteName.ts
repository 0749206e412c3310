/** The name of a site as its visitors say it: its host without what comes before and behind. */
export function siteName(url: string): string {
  const name = new URL(url).host
    .replace(/^(?:m|www)\./, '')
    .replace(/\.tw$/, '')
    .replace(/\.com$/, '');
  return name.charAt(0).toUpperCase() + name.slice(1);
}
