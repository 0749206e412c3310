/**
 * The hint that is shown after so many changes. The first, third … hint take turns with the second, fourth …;
 * each of the two rows begins with its second entry, since the first line has a text of its own.
 */
export function hintAt(changes: number, hints: readonly string[], first: string): string {
  if (changes < 2 || hints.length === 0) return first;
  const isOdd = changes % 2 === 0;
  const row = hints.filter((_, index) => (index % 2 === 0) === isOdd);
  return row[Math.floor(changes / 2) % row.length] ?? '';
}
