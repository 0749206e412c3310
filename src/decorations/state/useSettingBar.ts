/*
 * Puts a cancel and a save button into the navigator's bar and answers their presses by the ids
 * given to them here. iOS gets one button on each side, other platforms both on the right.
 */
import { useEffect } from 'react';
import { useScreenEvent } from '@/core/useScreenEvent';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';

/** Two ways out of a screen that has no other: with what was chosen, or without. */
export function useSettingBar(navigator: Navigator, save: () => void): void {
  useEffect(() => {
    const leave = { id: 'cancel', title: Strings.cancel };
    const keep = { id: 'save', title: Strings.save };
    navigator.setButtons(
      isIOS
        ? { leftButtons: [leave], rightButtons: [keep] }
        : { leftButtons: [], rightButtons: [keep, leave] },
    );
  }, [navigator]);
  useScreenEvent(navigator, (event) => {
    if (event.type !== 'buttonPress') return;
    // Nothing closes the screen here after a save: `save` has to do that itself, and so can stay
    // when it fails.
    if (event.id === 'save') save();
    if (event.id === 'cancel') navigator.close();
  });
}
