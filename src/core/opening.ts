import type { Navigator, ScreenOptions, ViewName } from '@/platform/navigator/types';
import { changeTab } from './mainTabs';
import { isLiveRoomShown } from './session/liveRoom';
import { session } from './session/state';

/*
 * A link can come while the member is anywhere in the app, and has to lead to what it names all the same.
 * Only a call, a match or a live room goes on: what was asked for waits below it.
 */

const isTalking = () =>
  session.callingViewOpened ||
  isLiveRoomShown() ||
  session.callState === session.CallState.Matching;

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
  if (!isTalking()) navigator.dismissAllModals();
  navigator.push(options);
}
