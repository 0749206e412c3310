/*
 * Lets a member choose a reason on a sheet, sends the report through a function of the caller and
 * confirms it. What is reported stays unknown here, so posts and comments share the same steps.
 */
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { reasonSheet } from '@/ui/dialogs/reasonSheet';

/**
 * The sheet answers with an index into this list, so the options have to be made from it in the
 * same order: index 4 sends hate_speech.
 */
const reasons = [
  { text: 'reportNudity', buttonName: 'Nudity', reason: 'nudity' },
  { text: 'reportViolence', buttonName: 'Violence', reason: 'violence' },
  { text: 'reportSuicide', buttonName: 'Suicide', reason: 'suicide' },
  { text: 'reportSpam', buttonName: 'Spam', reason: 'spam' },
  { text: 'reportHate', buttonName: 'Hate', reason: 'hate_speech' },
] as const;

type Send = (report: { reason: string }) => Promise<unknown>;

async function report(reason: string, send: Send, done?: () => void) {
  try {
    await send({ reason });
  } catch (error) {
    // A failed report ends here, without the confirmation and without calling done.
    return Alerts.failure(error);
  }
  Alerts.alert(Strings.reportSuccess, undefined, Strings.ok, done);
}

/** Reports a post or a comment for a chosen reason. `done` runs when the member closes the confirmation. */
export const reportContent = (navigator: Navigator, send: Send, done?: () => void) =>
  reasonSheet(navigator)
    .setCancelable(true)
    .addOptions(reasons.map(({ text, buttonName }) => ({ text: Strings[text], buttonName })))
    .setSelectCallback((index) => {
      // An index outside the list gives no reason, and then nothing is sent.
      const { reason } = reasons[index] ?? {};
      if (reason) void report(reason, send, done);
    })
    .show();
