/*
 * Gives a component its own paged list of recommended streamers, from which blocked ones are
 * removed.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import type { User } from '@/models/User';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';

export const PAGE = 30;

const popularStreamers = () =>
  createPagedList<User>({
    // A missing answer counts as an empty page.
    fetch: async (page) =>
      (await ApiClient.sharedInstance().fetchRecommendStreamersList({ ...page, mode: 'all' })) ??
      [],
    keyOf: ({ id }) => id,
    limit: PAGE,
  });

/** Streamers whom the member may like. */
export function usePopularStreamers() {
  // The function itself is passed, so the list is created once and survives later renders.
  const [list] = useState(popularStreamers);
  useWithoutBlocked(list);
  return list;
}
