/*
 * Sends the survey's form and then confirms it with a dialog whose single button closes the
 * survey.
 */
import { ApiClient } from '@/api/ApiClient';
import { dismissModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import type { SurveyForm } from '@/ui/browser/pageMessages';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';

/** Sends skipped questions as null. */
const answered = ({ data, ...form }: SurveyForm): SurveyForm => ({
  ...form,
  data: data?.map((answer) => ({ ...answer, value: answer.value === '' ? null : answer.value })),
});

export async function submitSatisfaction(form: SurveyForm, navigator: Navigator): Promise<void> {
  // The dialog waits for this request. If it fails, the error goes to the caller, no dialog
  // appears and the survey stays open. The form is copied, not changed.
  await ApiClient.sharedInstance().submitNPSSurvey(answered(form));
  new DialogBuilder(navigator)
    .setTitle(Strings.dialog_surveyTitle)
    .setMessage(Strings.dialog_surveyMessage)
    .addSingleAction({
      text: Strings.likeTabs_close,
      onPress: () => dismissModalDetect(navigator),
    })
    .show();
}
