import { useEffect, useEffectEvent, useReducer } from 'react';
import { EventBus } from './EventBus';

/** Draws the component again whenever the signed-in member has changed; `onChange`, if given, is called first. */
export function useUserChanged(onChange?: () => void) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const changed = useEffectEvent(() => {
    onChange?.();
    redraw();
  });
  useEffect(() => {
    const subscription = EventBus.addListener('AppCenterUserChanged', () => changed());
    return () => subscription.remove();
  }, []);
}
