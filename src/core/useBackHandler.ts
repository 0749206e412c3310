import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/backKey';

/** Asks the component about each press of the back key: true means that it has dealt with the press. */
export function useBackHandler(callback: () => boolean) {
  const pressed = useEffectEvent(callback);
  useEffect(() => {
    const subscription = onBackKey(() => pressed());
    return () => subscription.remove();
  }, []);
}
