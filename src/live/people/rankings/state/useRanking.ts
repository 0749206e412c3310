import { useMemo } from 'react';
import type { User } from '@/models/User';
import { createRanking } from '@/rankings/createRanking';
import type { Ranked } from '@/rankings/ranked';

/** A new key makes a new list, which late answers for the last one can't reach. */
export const useRanking = (key: string, fetch: () => Promise<Ranked<User>[]>) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it is about is in its key
  useMemo(() => createRanking(fetch), [key]);
