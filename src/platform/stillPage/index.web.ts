import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { View } from 'react-native';
import { elementOf } from '../elementOf';

/** While something in the view is held, a browser must neither scroll nor open a menu under the finger. */
export function useStillPage(view: RefObject<View | null>, isHeld: () => boolean): void {
  const hold = useEffectEvent((event: Event) => {
    if (isHeld() && event.cancelable) event.preventDefault();
  });
  useEffect(() => {
    const node = elementOf(view.current);
    const ask = (event: Event) => hold(event);
    // Only a listener that is not passive may say no.
    node.addEventListener('touchmove', ask, { passive: false });
    node.addEventListener('contextmenu', ask);
    return () => {
      node.removeEventListener('touchmove', ask);
      node.removeEventListener('contextmenu', ask);
    };
  }, [view]);
}
