/*
 * Reads both records afresh at each render, as they live outside React; the counter only forces a
 * render when the listener reports a change.
 */
import { useEffect, useReducer } from 'react';
import { getUserCustomRewardSetting, getUserLiveReward } from '@/core/decorations/owned';
import { session } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';

/** The member's decorations and choices, also while they change elsewhere. */
export function useOwnDecorations() {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  // Returns what the listener gives back, so that listening ends with the component.
  useEffect(() => FirebaseManager.sharedInstance().listenToOwnDecorations(redraw), []);
  const id = session.user?.id ?? '';
  return { owned: getUserLiveReward(id), chosen: getUserCustomRewardSetting(id) };
}
