export const COLUMNS = 3;

/** The list with one of its entries in another place. */
export function moved<T>(list: readonly T[], from: number, to: number): T[] {
  const others = list.filter((_, place) => place !== from);
  return [...others.slice(0, to), ...list.slice(from, from + 1), ...others.slice(to)];
}

/** The position of a place in the grid, in cells. */
export const cellOf = (place: number) => ({
  column: place % COLUMNS,
  row: Math.floor(place / COLUMNS),
});

/** The place nearest to a position in the grid, given in cells. */
export function placeAt(column: number, row: number, count: number): number {
  const bounded = Math.min(COLUMNS - 1, Math.max(0, Math.round(column)));
  const place = Math.max(0, Math.round(row)) * COLUMNS + bounded;
  return Math.min(count - 1, place);
}
