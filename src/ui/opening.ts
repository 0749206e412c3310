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
 * A link or a notification can come while the member is anywhere in the app, and leads at once to what it names. Nobody
 * loses anything by that: a live room goes on in its bubble; a call, a match, a stream of the member's own and what they
 * are writing stay where they are.
 */

const NOTICE_SECONDS = 4;
const PAUSE_MS = 500;

/** Two strangers have seven minutes, and decide in them about each other: no screen covers that. */
const isMatched = () => session.callState === session.CallState.Matching;

/** Whoever speaks in a live room can't make it small. */
const isTalking = () => isMatched() || session.callingViewOpened || isLiveRoomShown();

const sayLater = () =>
  showNotice(topNavigator(), 'success', Strings.opensAfterTalk, NOTICE_SECONDS);

let waiting: ReturnType<typeof setTimeout> | undefined;
forgetAtLogout(() => clearTimeout(waiting));

function openAfterMatch<N extends ViewName>(options: ScreenOptions<N>): void {
  waiting = setTimeout(() => (isMatched() ? openAfterMatch : openScreen)(options), PAUSE_MS);
}

/** Opens a screen over all others, which the way back leads to. */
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

/** Brings the main tab to which what opens next belongs. The member comes upon it on their way back. */
export function layTab(id: string, navigator: Navigator): void {
  shrinkLiveRoom();
  if (isTalking() || isWriting()) changeTab(id);
  else goHome(id, navigator);
}

/** Opens a main tab from wherever the member is, or says why it can't be seen yet. `then` runs only once it is open. */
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
