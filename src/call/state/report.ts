/*
 * Lets the member pick a problem from a sheet or put it in their own words, and sends it through
 * the call's routes as a rating without a score.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SheetDialogBuilder } from '@/ui/dialogs/SheetDialogBuilder';
import { idOf, routesOf } from './callRoutes';

/**
 * The order must match the first four items of the sheet, because the pressed item's index picks
 * the code. The fifth item has none, so its index 4 leads to the prompt for free text.
 */
const issues = [
  'indecent_self_intro',
  'disgust_chatting_content',
  'fraud_account',
  'advertising_and_business_conduct',
] as const;

/** Asks for the problem with the other member, and reports it. */
export function report(roomCall: RoomCall, navigator: Navigator, reported: () => void): void {
  async function send(issue: string) {
    try {
      await routesOf(roomCall).rate(idOf(roomCall), { score: null, issue });
      // Reached only when the rating went through. After a failure the callback stays silent and
      // the member sees the error.
      reported();
      Alerts.alert(Strings.reportSuccess, '', Strings.ok);
    } catch (error) {
      Alerts.failure(error);
    }
  }
  new SheetDialogBuilder(navigator)
    .setHeader(Strings.matchReportTitle)
    .setHeaderDesc(Strings.matchReportDesc)
    .setHeaderColor(getTheme().olRed)
    .setItems([
      Strings.callingFeedback1,
      Strings.callingFeedback2,
      Strings.callingFeedback3,
      Strings.callingFeedback4,
      Strings.callingFeedback5,
    ])
    .setAction((index) => {
      const issue = issues[index];
      if (issue) void send(issue);
      else Alerts.prompt(Strings.reportWhy, '', Strings.send, send, navigator);
    })
    .setCancelable(true)
    .show();
}
