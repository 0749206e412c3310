/*
 * Keeps the navigator's title and right-hand button in step with the member. The button and the
 * title have separate effects, because the name may arrive or change without the right to report
 * changing.
 */
import { useEffect, useEffectEvent } from 'react';
import { sameId } from '@/core/sameId';
import { ProfileViewBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { BLOCK, ReportService } from '@/ui/members/ReportService';
import type { ProfileProps } from '../ProfileProps';

interface ProfileBar extends ProfileProps {
  navigator: Navigator;
  member?: User;
  buttonClickEvent: (name: string) => void;
}

/** The bar, with a menu to report or block the member. */
export function useProfileBar({ navigator, userId = '', viewFrom, member, ...opener }: ProfileBar) {
  const viewer = useUser();
  const isLocked = viewFrom === 'friend' && viewer?.shouldLockFriendProfile();
  const likeEachOther = member?.liked && member.likedByOther;
  // Mutual likes outweigh the lock: from 'friend', a viewer with locked friend profiles gets the
  // button only once both have liked.
  const canReport = Boolean(likeEachOther || !(isLocked || sameId(userId, viewer?.id)));
  const { official: isOfficial, name } = member ?? {};

  // As an effect event this reads the latest props when called, so they needn't be dependencies
  // that set the button again.
  const report = useEffectEvent(() =>
    new ReportService(userId, navigator).blockUser((reason) => {
      opener.deleteRow?.();
      if (reason === BLOCK) opener.buttonClickEvent(ProfileViewBtn.Block);
      navigator.close();
    }),
  );
  useEffect(() => {
    const button = {
      id: 'report',
      component: 'button.ReportButton',
      passProps: { userId, isOfficial, report: () => report() },
    } as const;
    // The empty list removes a button that was set while `canReport` was still true.
    navigator.setButtons({ rightButtons: canReport ? [button] : [] });
  }, [navigator, userId, isOfficial, canReport]);
  useEffect(() => {
    if (name) navigator.setTitle(name);
  }, [navigator, name]);
}
