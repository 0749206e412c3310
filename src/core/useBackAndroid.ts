import { useEffect, useEffectEvent } from 'react';
import { onBackKey } from '@/platform/backKey';

/** Gives the back key of Android to a screen while it is shown. Without a handler the key closes the screen as usual. */
export function useBackAndroid(onBack?: () => void) {
  const pressed = useEffectEvent(() => {
    try {
      onBack?.();
    } catch {
      // A handler that fails must not let the key close the screen, or the app, after all.
    }
    return true;
  });
  const isHandled = Boolean(onBack);
  useEffect(() => {
    if (!isHandled) return;
    const subscription = onBackKey(() => pressed());
    return () => subscription.remove();
  }, [isHandled]);
}
