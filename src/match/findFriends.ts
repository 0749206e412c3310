import { changeTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { MatchManager } from './MatchManager';

/**
 * The way on from a list without people: to the next one to talk to. Where matching has hours of its own the match tab
 * says when. Paid hosts are called, and don't look for anybody.
 */
export function findFriends(navigator: Navigator) {
  if (session.user?.isAngel) return undefined;
  return {
    text: Strings.callNow,
    onPress() {
      navigator.popToRoot();
      changeTab('match');
      if (!session.user?.lockMatchConfig?.enabled) MatchManager.shareInstance().start();
    },
  };
}
