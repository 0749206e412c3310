import { Strings } from '@/i18n/Strings';
import { showModalDetect } from '../navigation';
import { session } from '../session/state';
import type { MainScreen } from './MainScreen';

const CALM_MS = 3_000;

/** Asks the member what the service wants to know, if now is the time for it. Answers whether it is. */
export async function checkSurvey(scenario: string, screen: MainScreen): Promise<boolean> {
  const { user, CallState } = session;
  const url = user?.inAppSurveyConfig?.link;
  if (!url || !(await user.shouldShowSurvey(scenario))) return false;
  screen.after(CALM_MS, () => {
    if (session.callState !== CallState.None) return;
    const title = Strings.survey_title;
    showModalDetect(screen.navigator, {
      screen: 'views.BrowserView',
      title,
      passProps: { url, title, type: 'survey' },
      overrideBackPress: true,
    });
  });
  return true;
}
