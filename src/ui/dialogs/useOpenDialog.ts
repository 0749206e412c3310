/*
 * Holds the checkbox and the chosen option of an open dialog, and turns presses and countdowns
 * into answers. Nearly everything passes through one `answer`, which dismisses the dialog and lets
 * only the first reaction run, so a press and a countdown cannot both take effect.
 */
import { useState } from 'react';
import { GeneralBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { type DialogAction, okAction } from './DialogAction';
import type { DialogSettings } from './DialogSettings';
import { useAnswer } from './useAnswer';
import { useCountdown } from './useCountdown';

/** An open dialog's state, and its controls' actions. */
export function useOpenDialog(settings: DialogSettings, dismiss: () => void) {
  const { actions = [okAction()], singleAction, onClose } = settings;
  const [checked, setChecked] = useState(Boolean(settings.checkbox));
  const [seletedIndex, select] = useState(settings.defaultOption ?? 0);
  const { buttonClickEvent } = useScreenTracking('Dialog', { name: settings.name ?? null });
  const answer = useAnswer(dismiss);
  const report = ({ buttonName }: DialogAction) => buttonName && buttonClickEvent(buttonName);

  const dismissing = settings.dismissCountDown ?? 0;
  // Dismissing wins: with 10 to dismiss and 5 to confirm, this is 0 and the countdown runs from
  // 10. With neither, `useCountdown` gets 0 and starts no timer.
  const confirming = dismissing ? 0 : (settings.confirmCountDown ?? 0);
  const secondsLeft = useCountdown(dismissing || confirming, () =>
    answer(() => {
      // Confirming acts for the single button; dismissing acts for the first action and then
      // `onClose`. Neither reports a click.
      if (confirming) return singleAction?.onPress?.();
      actions[0]?.onPress?.();
      onClose?.();
    }),
  );

  return {
    checked,
    setChecked,
    seletedIndex,
    select,
    countDown: dismissing && secondsLeft,
    confirmCount: confirming && secondsLeft,
    actions,
    answer,

    press: (action: DialogAction) =>
      answer(() => {
        report(action);
        action.onPress?.({ checked, seletedIndex });
      }),

    pressSingle(action: DialogAction) {
      const react = () => {
        action.onPress?.();
        report(action);
      };
      // With `disableDismiss` the dialog stays open and unanswered, so the button can be pressed
      // again.
      if (action.disableDismiss) react();
      else answer(react);
    },

    pressClose: () =>
      answer(() => {
        onClose?.();
        buttonClickEvent(GeneralBtn.Cancel);
      }),
  };
}
