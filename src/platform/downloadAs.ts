/** Downloads a file in a browser. */
export const downloadAs = (href: string, download: string): void =>
  Object.assign(document.createElement('a'), { href, download }).click();
