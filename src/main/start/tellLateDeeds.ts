import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { openWishes } from '@/core/openWishes';
import { quietly } from '@/core/quietly';
import { renewUser } from '@/core/renewUser';
import { Strings } from '@/i18n/Strings';
import { topNavigator } from '@/platform/navigator/navigator';
import { showNotice } from '@/ui/dialogs/showNotice';

const NOTICE_SECONDS = 6;

/** Tells what was done after all, or may have been, though the member had read that there was no connection. */
export function tellLateDeeds(screen: MainScreen): Promise<void> {
  screen.listen('NeverAnswered', () => {
    quietly(renewUser);
    showNotice(topNavigator(), 'dangerous', Strings.neverAnswered, NOTICE_SECONDS);
  });
  screen.listen('DoneAfterAll', ({ cans }) => {
    quietly(renewUser);
    const words = cans ? Strings.formatString(Strings.paidAfterAll, cans) : Strings.doneAfterAll;
    showNotice(topNavigator(), 'success', words, NOTICE_SECONDS);
  });
  return openWishes.load();
}
