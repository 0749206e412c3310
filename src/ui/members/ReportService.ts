/*
 * Leads from a menu through the choice of a reason to one of two ends: a report, which is awaited
 * and then thanked for, or a block, which is confirmed first. Each step hands the next one over as
 * a callback, and `done` travels along until the member presses OK on the last alert. A report
 * that fails ends with a failure alert instead, without `done`.
 */
import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { askForReason, type Reason } from './askForReason';
import { blockMember } from './blockMember';

/** The reason id of a block. */
export const BLOCK = 3;

/** Runs when the member has read the confirmation. A report in their own words has no id. */
type Done = (reasonId?: number) => void;

/** Reports or blocks one member. */
export class ReportService {
  constructor(
    private readonly userId: Id,
    private readonly navigator: Navigator,
  ) {}

  /**
   * The sheet has a single entry, so an index other than 0 does nothing.
   */
  reportOrBlock(): void {
    ActionSheet.show(
      { title: Strings.roomMore, items: [Strings.reportRoom] },
      (index) => index === 0 && this.blockUser(),
      this.navigator,
    );
  }

  /** Asks for the reason first. */
  blockUser(done: Done = () => {}): void {
    askForReason(
      {
        title: Strings.reportService_title,
        send: (reason) => void this.report(reason, done),
        block: () => this.confirmBlock(done),
      },
      this.navigator,
    );
  }

  /** Blocks the member after a confirmation. */
  confirmBlock(done: Done = () => {}): void {
    alert(Strings.reportUserAlert_blockTitle, Strings.reportUserAlert_blockDesc, [
      { text: Strings.cancel, style: 'cancel' },
      {
        text: Strings.reportUserAlert_blockConfirm,
        style: 'destructive',
        onPress: () => this.block(done),
      },
    ]);
  }

  private send = (reason: Reason) =>
    ApiClient.sharedInstance().professionsReport(this.userId, reason);

  private block(done: Done): void {
    // The report is not awaited, so the block does not depend on its answer. `blockMember` runs
    // its callback once the block has succeeded, even if that took a retry.
    quietly(() => this.send({ reason_id: BLOCK }));
    void blockMember(this.userId, () =>
      Alerts.alert(Strings.unfriendStarSuccess, Strings.blockUserSuccess, Strings.ok, () =>
        done(BLOCK),
      ),
    );
  }

  private async report(reason: Reason, done: Done): Promise<void> {
    // A failure returns from here, so that the thanks below are shown just for a report that was
    // taken.
    try {
      await this.send(reason);
    } catch (error) {
      return Alerts.failure(error);
    }
    const { reportServiceReportSuccess, reportServiceReportUserSuccess } = Strings;
    Alerts.alert(reportServiceReportSuccess, reportServiceReportUserSuccess, Strings.ok, () =>
      done(reason.reason_id),
    );
  }
}
