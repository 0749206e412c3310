import type { Navigator, ScreenOptions, ViewName } from '@/platform/navigator/types';
import { forgetAtLogout } from '../session/forget';
import { isLiveRoomShown } from '../session/liveRoom';
import { session } from '../session/state';
import { changeTab } from './mainTabs';

/*
 * A link can come while the member is anywhere in the app, and has to lead to what it names all the same.
 * Only a call, a match or a live room goes on, and the screen that was asked for last waits for its end.
 */

const isTalking = () =>
  session.callingViewOpened ||
  isLiveRoomShown() ||
  session.callState === session.CallState.Matching;

const PAUSE_MS = 500;
let waiting: ReturnType<typeof setTimeout> | undefined;
forgetAtLogout(() => clearTimeout(waiting));

export function openTab(id: string, navigator: Navigator): void {
  if (!isTalking()) {
    navigator.dismissAllModals();
    navigator.popToRoot();
  }
  changeTab(id);
}

export function openScreen<N extends ViewName>(
  navigator: Navigator,
  options: ScreenOptions<N>,
): void {
  clearTimeout(waiting);
  if (isTalking()) {
    waiting = setTimeout(() => openScreen(navigator, options), PAUSE_MS);
    return;
  }
  navigator.dismissAllModals();
  navigator.push(options);
}
