/** The votes for both sides as they were typed; nothing unless they are whole, at least one, and no more than there are. */
export function voteCounts(
  typed: readonly (string | number)[],
  tickets: number,
): number[] | undefined {
  const counts = typed.map((count) => (/^\s*\d*\s*$/.test(String(count)) ? Number(count) : NaN));
  const sum = counts.reduce((all, count) => all + count, 0);
  return sum >= 1 && sum <= tickets ? counts : undefined;
}
