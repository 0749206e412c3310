import type { Occasion } from '@/core/mainScreen/Occasion';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';

/** Shows the survey to members whom the service has chosen. */
export const askForSatisfaction: Occasion = async ({ navigator }) => {
  if (!(await session.user?.shouldShowNPSSurvey('login'))) return false;
  showModalDetect(navigator, {
    screen: 'views.NPSView',
    navigatorStyle: { disabledBackGesture: true },
  });
  return true;
};
