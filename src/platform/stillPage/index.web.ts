import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { elementOf } from '../elementOf';

/** Prevents scrolling and the context menu while an item of the view is held. */
export function useStillPage(view: RefObject<View | null>, isHeld: () => boolean): void {
  const hold = useEffectEvent((event: Event) => {
    if (isHeld() && event.cancelable) event.preventDefault();
  });
  useEffect(() => {
    const node = elementOf(view.current);
    const ask = (event: Event) => hold(event);
    // Only an active listener can prevent scrolling.
    node.addEventListener('touchmove', ask, { passive: false });
    node.addEventListener('contextmenu', ask);
    return () => {
      node.removeEventListener('touchmove', ask);
      node.removeEventListener('contextmenu', ask);
    };
  }, [view]);
}
