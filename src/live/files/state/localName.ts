const BASE = 36;

/** Two different sums: files of one name would show each other's picture. */
function sums(text: string): string {
  let first = 5381;
  let second = 52711;
  for (const letter of text) {
    const code = letter.codePointAt(0) ?? 0;
    first = Math.imul(first, 33) ^ code;
    second = Math.imul(second, 31) + code;
  }
  return [first, second].map((sum) => (sum >>> 0).toString(BASE)).join('');
}

/** A name that only this address has: another file of the same name, or a new one in its place, is another file. */
export function localName(url: string): string {
  const [ending = ''] = /\.\w+$/.exec(url.split(/[?#]/)[0] ?? '') ?? [];
  return `live-${sums(url)}${ending}`;
}
