/*
 * Puts a button on the right of the bar that calls the done function of the latest render, though
 * it is set only once per navigator.
 */
import { useEffect, useEffectEvent } from 'react';
import type { Navigator } from '@/platform/navigator/types';

/** Adds a "Done" button to the bar. */
export function useDoneButton(navigator: Navigator, done: () => void): void {
  const press = useEffectEvent(done);
  useEffect(() => {
    const button = {
      id: 'save',
      component: 'button.DoneButton',
      passProps: { done: () => press() },
    } as const;
    navigator.setButtons({ rightButtons: [button] });
  }, [navigator]);
}
