import { changeTab } from '@/core/mainScreen/mainTabs';
import { forgetAtLogout } from '@/core/session/forget';
import { isLiveRoomShown, shrinkLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { topNavigator } from '@/platform/navigator/navigator';
import type { Navigator, ScreenOptions, ViewName } from '@/platform/navigator/types';
import { showNotice } from './dialogs/showNotice';
import { askAboutUnsaved, isWriting } from './unsaved';

/*
 * Links and notifications can come at any time, and open their target at once. The member must not lose anything by
 * that: a live room continues in its bubble; a call, a match, their own stream and unsaved texts stay open.
 */

const NOTICE_SECONDS = 4;
const PAUSE_MS = 500;

/** In a match two strangers have seven minutes to decide about each other: nothing may cover it. */
const isMatched = () => session.callState === session.CallState.Matching;

/** Members who speak in a live room can't minimize it. */
const isTalking = () => isMatched() || session.callingViewOpened || isLiveRoomShown();

const sayLater = () =>
  showNotice(topNavigator(), 'success', Strings.opensAfterTalk, NOTICE_SECONDS);

let waiting: ReturnType<typeof setTimeout> | undefined;
forgetAtLogout(() => clearTimeout(waiting));

function openAfterMatch<N extends ViewName>(options: ScreenOptions<N>): void {
  waiting = setTimeout(() => (isMatched() ? openAfterMatch : openScreen)(options), PAUSE_MS);
}

/** Opens a screen above all others; going back returns to them. */
export function openScreen<N extends ViewName>(options: ScreenOptions<N>): void {
  clearTimeout(waiting);
  if (isMatched()) {
    sayLater();
    openAfterMatch(options);
    return;
  }
  shrinkLiveRoom();
  topNavigator().push(options);
}

function goHome(id: string, navigator: Navigator): void {
  navigator.dismissAllModals();
  navigator.popToRoot();
  changeTab(id);
}

/** Opens the main tab to which the next screen belongs, so that the member returns there. */
export function layTab(id: string, navigator: Navigator): void {
  shrinkLiveRoom();
  if (isTalking() || isWriting()) changeTab(id);
  else goHome(id, navigator);
}

/** Opens a main tab from anywhere, or tells why that is not possible now. `then` runs only when it is open. */
export function openTab(id: string, navigator: Navigator, then?: () => unknown): void {
  shrinkLiveRoom();
  if (isTalking()) {
    changeTab(id);
    sayLater();
    return;
  }
  askAboutUnsaved(() => {
    goHome(id, navigator);
    then?.();
  });
}
