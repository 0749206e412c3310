/**
 * Gives the places to those who are wanted. Whoever has one keeps it, so that no sound jumps; newcomers take the free
 * ones, and wait while there are none.
 */
export function keepPlaces<T>(
  places: readonly (T | undefined)[],
  wanted: readonly T[],
): (T | undefined)[] {
  const newcomers = wanted.filter((one) => !places.includes(one));
  return places.map((held) =>
    held !== undefined && wanted.includes(held) ? held : newcomers.shift(),
  );
}
