import { useEffect, useEffectEvent } from 'react';
import type { Navigator } from '@/platform/navigator/types';

/** Puts the button that ends the screen's work into its bar. */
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
