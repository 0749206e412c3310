import { useEffect, useRef } from 'react';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { useUser } from '@/core/useUser';
import type { Navigator } from '@/platform/navigator/types';
import { bringPicture } from './found';
import { followClan, renewClan } from './ownClan';

/** Others may have let the member into a clan, or removed them: only the own record tells. */
async function renewMembership(): Promise<void> {
  await renewUser();
  await bringPicture();
}

/** Keeps the membership up to date. The first entry from a clan's chat tells that the member was let in. */
export function useMembership(): number | undefined {
  const id = useUser()?.groupConfig?.group_id ?? undefined;
  useEffect(() => quietly(renewMembership), []);
  useEvent('clanEntry', () => {
    if (!id) quietly(renewMembership);
  });
  useEvent('NewsMissed', () => quietly(renewMembership));
  return id;
}

/** Follows the member's clan while the screen is open, and reloads it when the member comes back. */
export function useOwnClan(navigator: Navigator): number | undefined {
  const id = useMembership();
  useEffect(() => (id ? followClan(id) : undefined), [id]);
  const wasCovered = useRef(false);
  // The chat above marks its entries read.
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
