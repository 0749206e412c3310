import { useEffect, useEffectEvent } from 'react';
import type { Navigator } from '@/platform/navigator/types';

/** The bar of a screen with choices: `done` saves them, `back` leaves everything as it was. */
export function useSaveCancelNavbar(navigator: Navigator, back: () => void, done: () => void) {
  const cancel = useEffectEvent(back);
  const save = useEffectEvent(done);
  useEffect(
    () =>
      navigator.setButtons({
        leftButtons: [
          {
            id: 'cancel',
            component: 'button.PartyCloseButton',
            passProps: { back: () => cancel() },
          },
        ],
        rightButtons: [
          { id: 'save', component: 'button.DoneButton', passProps: { done: () => save() } },
        ],
      }),
    [navigator],
  );
}
