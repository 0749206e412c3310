/*
 * Sends reports about one partner, either a number from a list or a text. `reportOrBlock` asks for
 * the reason and ends in `report`, which tells the member how it went; the reason for a quick
 * hang-up goes out silently.
 */
import { ApiClient } from '@/api/ApiClient';
import type { Id } from '@/core/session/state';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { SheetDialogBuilder } from '@/ui/dialogs/SheetDialogBuilder';

type Reason = { reason_id: number } | { reason: string };

/**
 * The position of `reportReasonOther` in the list below. The other positions are sent as
 * `reason_id`, so 0, 1, 2 and 4 can occur, and moving an item changes what is reported.
 */
const OTHER = 3;

/** Reports a partner. One who was never a member has no id: then the member is thanked, and nothing is sent. */
export class MateReporter {
  constructor(private readonly mate: { id?: Id }) {}

  /** Asks for the reason first. */
  reportOrBlock(navigator: Navigator): void {
    const askWhy = () =>
      Alerts.prompt(
        Strings.reportWhy,
        '',
        Strings.send,
        (text) => this.sendReportMessage(text),
        navigator,
      );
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
      .setAction((index) => (index === OTHER ? askWhy() : this.sendReportId(index)))
      .setCancelable(true)
      .show();
  }

  sendReportId = (reason_id: number) => this.report({ reason_id });
  sendReportMessage = (reason: string) => this.report({ reason });

  /** Why the member hung up. Nobody waits for the answer. */
  async sendReportQuickHangup(reason: string, done = () => {}): Promise<void> {
    // Without an id the member is thanked and `done` is not called. With one, `done` runs even if
    // the request failed.
    if (!this.mate.id) return this.report({ reason });
    await this.send({ reason }).catch(() => {});
    done();
  }

  private async report(reason: Reason): Promise<void> {
    try {
      if (this.mate.id) await this.send(reason);
      Alerts.alert(Strings.reportSuccess, undefined, Strings.ok);
    } catch {
      Alerts.alert(Strings.cantConnect, undefined, Strings.tryAgainLater);
    }
  }

  /**
   * Both callers check the id first, so the 0 only satisfies the type.
   */
  private send = (reason: Reason) =>
    ApiClient.sharedInstance().reportMate({ id: this.mate.id ?? 0, ...reason });
}
