import { EventBus } from '@/core/EventBus';
import { HangupHintBtn, HangupResponseBtn } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { reportPartner } from '@/ui/dialogs/catalog/reportPartner';
import { reasonSheet } from '@/ui/dialogs/reasonSheet';
import { ImageAssets } from '@/ui/images';
import { blockMember } from '@/ui/members/blockMember';
import { MatchManager } from '../../MatchManager';
import { CallType } from '../../state/MatchTabEnums';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has reported the partner of a match, or blocked them. */
    PartnerReported: undefined;
  }
}

interface Complaint {
  mate: Mate;
  navigator: Navigator;
  /** The call, whose screen may be closed already. */
  happen: (happening: 'report' | 'block' | 'leave') => void;
}

interface Settling {
  /** The call goes on, also after a report. */
  stays?: boolean;
  /** Runs after a report or a block. */
  excuse?: () => void;
}

function block({ mate, happen }: Complaint): void {
  EventBus.emit('PartnerReported');
  happen('block');
  void blockMember(mate.user?.id ?? '');
}

/** Asks what was wrong with the partner. */
export function complain(
  complaint: Complaint,
  { stays = false, excuse = () => {} }: Settling = {},
): void {
  const { mate, navigator, happen } = complaint;
  reportPartner(
    mate,
    (isReported) => {
      if (isReported) {
        EventBus.emit('PartnerReported');
        happen('report');
        excuse();
      }
      if (!stays) happen('leave');
    },
    navigator,
    () => {
      excuse();
      block(complaint);
    },
  );
}

/** Who has reported the partner has nothing to add, but can still block them. */
export function offerBlock(complaint: Complaint): void {
  reasonSheet(complaint.navigator)
    .setTitle(Strings.reportUserAlert_blockDesc)
    .setSubTitle(undefined)
    .setCancelable(false)
    .addOptions([
      { text: Strings.reportUserAlert_blockTitle, icon: ImageAssets.img_avatar_default },
    ])
    .setSelectCallback(() => block(complaint))
    .show();
}

/** Counts an early hang-up, and warns the member at some of them. */
export async function warn(complaint: Complaint): Promise<void> {
  const manager = MatchManager.shareInstance();
  const times = await manager.addHangupTimes(CallType.Normal);
  if (!(await manager.shouldShowHangupHint(CallType.Normal))) return;
  const { hangupHint, hangupNotice } = await catalog();
  const show = times === 2 ? hangupHint : hangupNotice;
  const excuse = () => void manager.minusHangupTimes(CallType.Normal);
  show(
    [
      {
        text: Strings.leave,
        buttonName: HangupHintBtn.Leave,
        onPress: () => complaint.happen('leave'),
      },
      {
        text: Strings.hangupResponseDialog_report,
        buttonName: HangupHintBtn.Report,
        tone: 'danger',
        onPress: () => complain(complaint, { excuse }),
      },
    ],
    complaint.navigator,
  );
}

/** After a short talk: was something wrong? */
export async function askForReport(complaint: Complaint): Promise<void> {
  (await catalog()).hangupResponse(
    [
      {
        text: Strings.hangupResponseDialog_skip,
        buttonName: HangupResponseBtn.Skip,
        onPress: () => complaint.happen('leave'),
      },
      {
        text: Strings.hangupResponseDialog_report,
        buttonName: HangupResponseBtn.Report,
        tone: 'danger',
        onPress: () => complain(complaint),
      },
    ],
    complaint.navigator,
  );
}
