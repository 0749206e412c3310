import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';

const CALM_MS = 3_000;

/** Shows the survey to whom the service has chosen for it, unless they talk to somebody. */
export async function askForSatisfaction(screen: MainScreen): Promise<void> {
  if (!(await session.user?.shouldShowNPSSurvey('login'))) return;
  screen.after(CALM_MS, () => {
    if (session.callState !== session.CallState.None) return;
    showModalDetect(screen.navigator, {
      screen: 'views.NPSView',
      navigatorStyle: { disabledBackGesture: true },
    });
  });
}
