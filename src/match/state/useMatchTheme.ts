/*
 * Loads the member's stored theme choice once on mounting and lets the tab flip it. Until the
 * choice arrives, or without a member, both flags stay false and no theme shows.
 */
import { useEffect, useState } from 'react';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { PartyViewThemeBtn } from '@/core/tracking/ButtonNames';
import { useUser } from '@/core/useUser';

/** The match tab's seasonal theme, which some members may switch off. */
export function useMatchTheme(buttonClickEvent: (name: string) => void) {
  const user = useUser();
  const [theme, setTheme] = useState({ showThemeSwitch: false, showSpecialTheme: false });
  useEffect(
    () =>
      quietly(async () => {
        const stored = await session.user?.showThemeSwitch();
        if (stored) setTheme(stored);
      }),
    [],
  );
  const isOn = theme.showSpecialTheme;
  return {
    isGhost: isOn && user?.matchTheme === 'ghost',
    isOn,
    maySwitch: theme.showThemeSwitch,
    // Updates the view first, then hands the new value to the user. isOn still holds the value
    // before the tap, so true is logged as a removal.
    toggle() {
      setTheme({ ...theme, showSpecialTheme: !isOn });
      user?.setThemeSwitch(!isOn);
      buttonClickEvent(isOn ? PartyViewThemeBtn.RemoveTheme : PartyViewThemeBtn.ApplyTheme);
    },
  };
}
