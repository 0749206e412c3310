/*
 * Puts the two buttons into the navigation bar and sends Android's own back button down the same
 * path as the one on the screen.
 */
import { useEffect, useEffectEvent } from 'react';
import { useBackAndroid } from '@/core/useBackAndroid';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';

/** The editor's save and back buttons. Without a back gesture nobody leaves by mistake. */
export function useEditorBar(navigator: Navigator, save: () => void, back: () => void): void {
  // Effect events call the newest `save` and `back`, so the effect depends on `navigator` alone
  // and doesn't set the buttons again at each render.
  const pressSave = useEffectEvent(save);
  const pressBack = useEffectEvent(back);
  useEffect(() => {
    const leaving = isIOS
      ? ({
          component: 'button.StarEditBackButton',
          passProps: { back: () => pressBack() },
        } as const)
      : ({ component: 'button.BackButton', passProps: { action: () => pressBack() } } as const);
    navigator.setButtons({
      leftButtons: [{ id: 'back', ...leaving }],
      rightButtons: [
        { id: 'save', component: 'button.DoneButton', passProps: { done: () => pressSave() } },
      ],
    });
    navigator.setStyle({ disabledBackGesture: true });
  }, [navigator]);
  useBackAndroid(back);
}
