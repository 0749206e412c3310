/*
 * Gives paged lists their only page: past offset 0 the answer is empty and nothing is fetched.
 */
import { createPagedList } from '@/core/createPagedList';
import type { Ranked } from './ranked';

/** A ranking is a single page. */
export const createRanking = <T>(fetch: () => Promise<Ranked<T>[]>) =>
  createPagedList<Ranked<T>>({
    fetch: async ({ offset }) => (offset > 0 ? [] : fetch()),
    keyOf: ({ key }) => key,
  });

export type Ranking<T> = ReturnType<typeof createRanking<T>>;
