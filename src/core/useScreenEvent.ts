import { useEffect, useEffectEvent } from 'react';
import type { Navigator, NavigatorEvent } from '@/platform/navigator/types';

/** Hears what happens to the component's screen: its buttons, the way back, its coming and going. */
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
