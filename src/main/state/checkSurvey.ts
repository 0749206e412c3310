import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';

const CALM_MS = 3_000;

const isSilent = () => session.callState === session.CallState.None;

/**
 * Shows the service's survey when it is due, and answers whether it is. `mayAsk` is called a moment later, since the
 * member may be busy by then.
 */
export async function checkSurvey(
  scenario: string,
  screen: MainScreen,
  mayAsk = isSilent,
): Promise<boolean> {
  const { user } = session;
  const url = user?.inAppSurveyConfig?.link;
  if (!url || !(await user.shouldShowSurvey(scenario))) return false;
  screen.after(CALM_MS, () => {
    if (!mayAsk()) return;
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
