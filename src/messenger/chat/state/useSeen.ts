/*
 * Tells the model whether the conversation is seen, which needs its screen on top and the app
 * active. Navigation events supply the first, the app state the second, and a change in either
 * leads to a new `see`. The session's mark of the current room follows the navigation alone.
 */
import { useEffect } from 'react';
import {
  clearCurrentChatRoomUser,
  getCurrentChatRoomUser,
  setCurrentChatRoomUser,
} from '@/core/session/marks';
import { appState, onAppState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import type { ChatroomViewModel } from '../ChatroomViewModel';

/** Follows whether the member has the conversation before their eyes, and not another screen or another app. */
export function useSeen(model: ChatroomViewModel, navigator: Navigator): void {
  useEffect(() => {
    const { id } = model.room;
    let isOnTop = false;
    function come(): void {
      isOnTop = true;
      setCurrentChatRoomUser(id);
      model.see(appState() === 'active');
    }
    function go(): void {
      isOnTop = false;
      // Another conversation may have set its own mark already, and that one must stay.
      if (getCurrentChatRoomUser() === id) clearCurrentChatRoomUser();
      model.see(false);
    }
    const moves = navigator.listen(({ type }) => {
      if (type === 'willAppear') come();
      if (type === 'willDisappear') go();
    });
    const states = onAppState((state) => model.see(isOnTop && state === 'active'));
    return () => {
      moves.remove();
      states.remove();
      // Without this, unmounting while on top would leave the mark and the seen state behind.
      if (isOnTop) go();
    };
  }, [model, navigator]);
}
