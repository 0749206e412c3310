const BASE = 36;

/** Two checksums, since files with equal names would show the wrong picture. */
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

/** A name unique to this address, since different addresses may end in the same file name. */
export function localName(url: string): string {
  const [ending = ''] = /\.\w+$/.exec(url.split(/[?#]/)[0] ?? '') ?? [];
  return `live-${sums(url)}${ending}`;
}
