/*
 * Wraps a paged list of matches so that its fetch also records whether the end has been reached,
 * and adds row changes that take a whole match.
 */
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import type { Mate } from '@/models/Mate';

interface Page {
  limit: number;
  offset: number;
}

/** The matches of one list, and whether all of them are here. */
export function createMateList(
  fetch: (page: Page) => Promise<readonly Mate[]>,
  shows?: (mate: Mate) => boolean,
) {
  const isComplete = createStore(false);
  const list = createPagedList<Mate>({
    async fetch(page) {
      const mates = await fetch(page);
      // A short page is the last: 13 of 20 gives true. A full one gives false, so a total of
      // exactly 40 needs a third, empty page.
      isComplete.set(mates.length < page.limit);
      return mates;
    },
    keyOf: ({ id }) => id,
    shows,
  });
  // The spread comes first so that `remove` below, which takes a match, replaces the list's own.
  return {
    ...list,
    useIsComplete: isComplete.use,
    replace: (mate: Mate) =>
      list.change((rows) => rows.map((row) => (row.id === mate.id ? mate : row))),
    remove: ({ id }: Mate) => list.change((rows) => rows.filter((row) => row.id !== id)),
  };
}
export type MateList = ReturnType<typeof createMateList>;
