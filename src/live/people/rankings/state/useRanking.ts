import { useMemo } from 'react';
import type { User } from '@/models/User';
import { createRanking } from '@/rankings/createRanking';
import type { Ranked } from '@/rankings/ranked';

/** Another key makes another list, which hears nothing that was meant for the last one. */
export const useRanking = (key: string, fetch: () => Promise<Ranked<User>[]>) =>
  // biome-ignore lint/correctness/useExhaustiveDependencies: what it is about is in its key
  useMemo(() => createRanking(fetch), [key]);
