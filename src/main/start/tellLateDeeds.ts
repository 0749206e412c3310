import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { openWishes } from '@/core/openWishes';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { appState, onAppReturn } from '@/platform/appState';
import { topNavigator } from '@/platform/navigator/navigator';
import { showNotice } from '@/ui/dialogs/showNotice';

const NOTICE_SECONDS = 6;

/** Tells what was done after all, or may have been, though the member had read that there was no connection. */
export function tellLateDeeds(screen: MainScreen): Promise<void> {
  screen.listen('NeverAnswered', () => {
    quietly(renewUser);
    showNotice(topNavigator(), 'dangerous', Strings.neverAnswered, NOTICE_SECONDS);
  });
  /** The cans of what members may not have read yet. A notice replaces the last one, so that it has to tell of both. */
  let untold: number | undefined;
  function tell(): void {
    if (untold === undefined || appState() === 'background') return;
    const { paidAfterAll, doneAfterAll } = Strings;
    const words = untold ? Strings.formatString(paidAfterAll, commafy(untold)) : doneAfterAll;
    showNotice(topNavigator(), 'success', words, NOTICE_SECONDS);
    screen.after(NOTICE_SECONDS * 1000, () => {
      untold = undefined;
    });
  }
  screen.listen('DoneAfterAll', ({ cans }) => {
    quietly(renewUser);
    untold = (untold ?? 0) + cans;
    tell();
  });
  screen.keep(onAppReturn(tell));
  return openWishes.load();
}
