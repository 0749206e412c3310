import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/backKey';
import { useInView } from '@/platform/navigator/useInView';

/** Asks the component about each press of the back key while its screen is in view: true means that it has dealt with it. */
export function useBackHandler(callback: () => boolean) {
  const isInView = useInView();
  const pressed = useEffectEvent(() => isInView() && callback());
  useEffect(() => {
    const subscription = onBackKey(() => pressed());
    return () => subscription.remove();
  }, []);
}
