/** A browser's way to hand a file to the member. */
export const downloadAs = (href: string, download: string): void =>
  Object.assign(document.createElement('a'), { href, download }).click();
