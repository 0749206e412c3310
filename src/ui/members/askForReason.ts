import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';

/** The id of a common reason, or the member's own words. */
export interface Reason {
  reason_id?: number;
  reason?: string;
}

interface Question {
  title: string;
  send: (reason: Reason) => void;
  /** Offers blocking as an alternative. */
  block?: () => void;
}

/** Asks for the reason of a report. */
export function askForReason({ title, send, block }: Question, navigator: Navigator): void {
  const { reportReason1, reportReason2, reportReason3, reportReasonOther } = Strings;
  const write = () =>
    Alerts.prompt(Strings.reportWhy, '', Strings.send, (reason) => send({ reason }), navigator);
  const rows = [
    ...[reportReason1, reportReason2, reportReason3].map((text, reason_id) => ({
      text,
      act: () => send({ reason_id }),
    })),
    ...(block ? [{ text: Strings.blockUser, act: block }] : []),
    { text: reportReasonOther, act: write },
  ];
  ActionSheet.show(
    { title, items: rows.map(({ text }) => text) },
    (index) => rows[index]?.act(),
    navigator,
  );
}
