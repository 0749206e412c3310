/** One row of a ranking. */
export interface Ranked<T> {
  key: string;
  entry: T;
  /** From 1 on. */
  place: number;
  /** Stands on top, and apart. */
  isFeatured: boolean;
  /** The entry one place ahead. */
  ahead?: T;
}

interface Rules {
  /** The last place shown. */
  places?: number;
  /** The featured entry stands at its own place too. */
  repeats?: boolean;
}

const SHOWN = 20;

/** A ranking with its featured entry on top, whatever its place. */
export function ranked<T>(
  entries: readonly T[],
  isFeatured: (entry: T) => boolean,
  { places = SHOWN, repeats = false }: Rules = {},
): Ranked<T>[] {
  const all = entries.map((entry, index) => ({
    key: `place ${index + 1}`,
    entry,
    place: index + 1,
    isFeatured: false,
    ahead: entries[index - 1],
  }));
  const featured = all
    .filter(({ entry }) => isFeatured(entry))
    .map((row) => ({ ...row, key: `featured ${row.place}`, isFeatured: true }));
  const others = all.slice(0, places).filter(({ entry }) => repeats || !isFeatured(entry));
  return [...featured, ...others];
}
