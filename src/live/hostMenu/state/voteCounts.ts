/**
 * The typed votes for both sides; missing unless they are whole numbers, at least one in total, and within the tickets.
 */
export function voteCounts(
  typed: readonly (string | number)[],
  tickets: number,
): number[] | undefined {
  const counts = typed.map((count) => (/^\s*\d*\s*$/.test(String(count)) ? Number(count) : NaN));
  const sum = counts.reduce((all, count) => all + count, 0);
  return sum >= 1 && sum <= tickets ? counts : undefined;
}
