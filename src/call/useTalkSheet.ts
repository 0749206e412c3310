import { useEffect, useRef } from 'react';
import type { LightBoxOptions, Navigator, ViewName } from '@/platform/navigator/types';

/** Opens sheets over a call. They close when the talk ends, and with the call's screen. */
export function useTalkSheet(navigator: Navigator, isTalking: boolean) {
  const close = useRef(() => {});
  useEffect(() => (isTalking ? () => close.current() : undefined), [isTalking]);
  useEffect(() => () => close.current(), []);
  return <N extends ViewName>(options: LightBoxOptions<N>) => {
    close.current = navigator.showLightBox({
      ...options,
      style: { backgroundBlur: 'none', tapBackgroundToDismiss: true },
    });
  };
}
