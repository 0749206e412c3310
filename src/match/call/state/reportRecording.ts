/*
 * Opens a sheet of reasons for reporting a recorded partner; one of them asks for a text first,
 * the others lead straight to the thanks.
 */
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SheetDialogBuilder } from '@/ui/dialogs/SheetDialogBuilder';

/**
 * Index of `reportReasonOther` in the items below, counted from zero. Whoever reorders the reasons
 * must change it too, or the wrong one asks for a text.
 */
const OTHER = 3;

/** Lets the member report a recorded partner. No request is sent: the member is only thanked. */
export function reportRecording(navigator: Navigator): void {
  const thank = () => Alerts.alert(Strings.reportSuccess, undefined, Strings.ok);
  const askWhy = () => Alerts.prompt(Strings.reportWhy, '', Strings.send, thank, navigator);
  new SheetDialogBuilder(navigator)
    .setHeader(Strings.matchReportTitle)
    .setHeaderDesc(Strings.matchReportDesc)
    .setHeaderColor(getTheme().olRed)
    .setItems([
      Strings.reportReason1,
      Strings.reportReason2,
      Strings.reportReason3,
      Strings.reportReasonOther,
      Strings.reportReason4,
    ])
    .setAction((index) => (index === OTHER ? askWhy() : thank()))
    .setCancelable(true)
    .show();
}
