import { useEffect, useEffectEvent } from 'react';
import type { Navigator, NavigatorEvent } from '@/platform/navigator/types';

/** Subscribes to the component's screen: buttons of the bar, back presses, appearing and disappearing. */
export function useScreenEvent(
  navigator: Navigator | undefined,
  listener: (event: NavigatorEvent) => void,
): void {
  const hear = useEffectEvent(listener);
  useEffect(() => {
    const subscription = navigator?.listen((event) => hear(event));
    return () => subscription?.remove();
  }, [navigator]);
}
