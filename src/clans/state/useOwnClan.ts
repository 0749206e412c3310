import { useEffect, useRef } from 'react';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { bringPicture } from './found';
import { followClan, renewClan } from './ownClan';

/** The member may have been let into a clan, or removed from one: only the own record tells. */
async function renewMembership(): Promise<void> {
  await renewUser();
  await bringPicture();
}

/** Keeps up with whether the member has a clan. What is said in one reaches a member as soon as they are let in. */
export function useMembership(): number | undefined {
  const id = useUser()?.groupConfig?.group_id ?? undefined;
  useEffect(() => quietly(renewMembership), []);
  useEvent('clanEntry', () => {
    if (!id) quietly(renewMembership);
  });
  useEvent('NewsMissed', () => quietly(renewMembership));
  return id;
}

/** Follows the member's clan while the screen is open, and looks again whenever the member comes back to it. */
export function useOwnClan(navigator: Navigator): number | undefined {
  const id = useMembership();
  useEffect(() => (id ? followClan(id) : undefined), [id]);
  const wasCovered = useRef(false);
  // Under its chat, everything is being read.
  useEvent('clanEntry', () => {
    if (!wasCovered.current) void renewClan(['unreadCount']);
  });
  useEvent('NewsMissed', () => void renewClan());
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'willAppear' && wasCovered.current) {
      quietly(renewMembership);
      void renewClan();
    }
    if (type === 'willAppear' || type === 'willDisappear') {
      wasCovered.current = type === 'willDisappear';
    }
  });
  return id;
}
