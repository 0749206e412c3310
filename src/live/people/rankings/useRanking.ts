import { useMemo } from 'react';
import { createPagedList } from '@/core/createPagedList';
import type { User } from '@/models/User';
import type { Ranked } from '../state/ranked';

/** A ranking comes whole. Another key makes another list, which hears nothing that was meant for the last one. */
export const useRanking = (key: string, fetch: () => Promise<Ranked<User>[]>) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it is about is in its key
  useMemo(
    () =>
      createPagedList<Ranked<User>>({
        fetch: async ({ offset }) => (offset > 0 ? [] : fetch()),
        keyOf: (row) => row.key,
      }),
    [key],
  );
