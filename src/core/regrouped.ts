import type { PagedList } from './createPagedList';

/** As much of a list as a view needs. */
export type ShownList<T> = Pick<PagedList<T>, 'get' | 'use' | 'keyOf' | 'start' | 'load' | 'more'>;

/** The same list in groups, such as the lines of a grid. The same rows are always the same groups. */
export function regrouped<T, G>(
  { get, use, start, load, more }: Omit<ShownList<T>, 'keyOf'>,
  group: (rows: readonly T[]) => readonly G[],
  keyOf: (group: G) => string,
): ShownList<G> {
  const held = new WeakMap<readonly T[], readonly G[]>();
  function draw(rows: readonly T[]): readonly G[] {
    const groups = held.get(rows) ?? group(rows);
    held.set(rows, groups);
    return groups;
  }
  return {
    get: () => ({ ...get(), rows: draw(get().rows) }),
    use() {
      const state = use();
      return { ...state, rows: draw(state.rows) };
    },
    keyOf,
    start,
    load,
    more,
  };
}
