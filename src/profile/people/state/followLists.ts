import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { FollowedMember } from '@/api/routes/friends';
import { createPagedList } from '@/core/createPagedList';
import type { PageRequest } from '@/core/paging';
import { useEvent } from '@/core/useEvent';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { useInView } from '@/platform/navigator/useInView';
import { useWithoutBlocked } from '@/ui/members/useWithoutBlocked';

const client = () => ApiClient.sharedInstance();

const listOf = (ask: (page: PageRequest) => Promise<FollowedMember[]>) =>
  createPagedList<User>({
    fetch: async (page) => ModelMapper(await ask(page), User),
    keyOf: ({ id }) => id,
  });

/**
 * The members followed by the member, and their followers. An unfollowed member leaves the first list, wherever that
 * was done; a blocked one leaves both.
 */
export function useFollowLists() {
  const [lists] = useState(() => ({
    following: listOf((page) => client().followList(page)),
    followers: listOf((page) => client().followerList(page)),
  }));
  const { following, followers } = lists;
  const isInView = useInView();
  useEvent('updateFollowingStreamer', (gone) => {
    if (gone !== undefined) following.remove(gone);
    // A reload after following somebody in this list would move the rows under the finger.
    else if (!isInView()) void following.refetch();
  });
  useWithoutBlocked(followers);
  return lists;
}
