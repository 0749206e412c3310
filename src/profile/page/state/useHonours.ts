/*
 * Requests a member's badges and supporters side by side and keeps each in its own state, so one
 * can appear or fail without the other. `setSupporters` is handed out so that a caller can replace
 * the list.
 */
import { useEffect, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import type { User } from '@/models/User';

const client = () => ApiClient.sharedInstance();
type Badges = Awaited<ReturnType<ReturnType<typeof client>['fetchHonorBadges']>>;
type Supporters = Awaited<ReturnType<ReturnType<typeof client>['fetchDonatorsRanking']>>['users'];

/** The badges and supporters, which load separately. After a failure the rows look empty. */
export function useHonours({ id }: User) {
  const [badges, setBadges] = useState<Badges>();
  const [supporters, setSupporters] = useState<Supporters>();
  useEffect(() => {
    // Without an id nothing is requested, and both states stay undefined.
    if (id === undefined) return;
    quietly(async () => setBadges(await client().fetchHonorBadges({ user_id: id })));
    quietly(async () => setSupporters((await client().fetchDonatorsRanking(id)).users));
  }, [id]);
  return { badges, supporters, setSupporters };
}
