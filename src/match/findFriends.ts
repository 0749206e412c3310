import { changeTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { MatchManager } from './MatchManager';
import { CallType, SeekStatus } from './state/MatchTabEnums';
import { startWithVoice, usualType } from './state/start';

/** Whether the match tab has a start button. Otherwise it explains why not, and until when. */
async function mayStart(): Promise<boolean> {
  const { getStatus, getPunishmentTime } = MatchManager.shareInstance();
  if (session.user?.lockMatchConfig?.enabled || getStatus() === SeekStatus.Seeking) return false;
  const restsUntil = await getPunishmentTime(CallType.Normal);
  return (restsUntil ?? 0) <= serviceNow();
}

/** The button of an empty list: starts the search for a partner. Paid hosts are called and don't search. */
export function findFriends(navigator: Navigator) {
  if (session.user?.isAngel) return undefined;
  return {
    text: Strings.callNow,
    startsTalk: true,
    async onPress() {
      navigator.popToRoot();
      changeTab('match');
      if (await mayStart()) await startWithVoice(navigator, usualType());
    },
  };
}
