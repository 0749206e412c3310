/*
 * Sends the answers of a survey page to the server, then marks the survey as done for the member
 * and thanks them. The done flag and the thanks come only after the request has succeeded; a
 * failure shows an alert instead.
 */
import { ApiClient } from '@/api/ApiClient';
import { dismissModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '../dialogs/Alerts';
import { DialogBuilder } from '../dialogs/DialogBuilder';
import type { SurveyForm } from './pageMessages';

/** The server expects null for unanswered questions: empty texts and lists, 0 and false. */
const answered = (value: unknown) =>
  value && !(Array.isArray(value) && value.length === 0) ? value : null;

/**
 * Shared by all callers, so a second page can't send while the first request is running either.
 */
let isSending = false;

/** Sends one survey at a time. After a failure the page can send it again. */
export async function submitSurvey(form: SurveyForm, navigator: Navigator): Promise<void> {
  // The flag is set before the first `await`, so a quick second press already finds it and is
  // dropped silently.
  if (isSending || !Array.isArray(form.data)) return;
  isSending = true;
  try {
    // Copies the answers and leaves the page's form as it was: the values 0 and 'yes' are sent as
    // null and 'yes'.
    const data = form.data.map((answer) => ({ ...answer, value: answered(answer.value) }));
    await ApiClient.sharedInstance().submitSurvey({ ...form, data });
    session.user?.setSurveyDoneFlag();
    thank(navigator);
  } catch (error) {
    Alerts.failure(error);
  } finally {
    isSending = false;
  }
}

function thank(navigator: Navigator) {
  // A missing user, configuration or reward counts as 0 and gives the message without a reward.
  const hasReward = (session.user?.inAppSurveyConfig?.reward ?? 0) > 0;
  new DialogBuilder(navigator)
    .setTitle(Strings.dialog_surveyTitle)
    .setMessage(hasReward ? Strings.dialog_surveyMessageWithReward : Strings.dialog_surveyMessage)
    .setCancelable(false)
    .addSingleAction({
      text: Strings.likeTabs_close,
      onPress: () => dismissModalDetect(navigator),
    })
    .show();
}
