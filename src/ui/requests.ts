import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** Where a member was when cans or a membership were offered. */
export type PurchaseScenario =
  'match_invitation' | 'background_waiting' | 'match_ticket' | 'call_angel' | 'message_angel';

/** Why a member leaves. */
export interface DeletionReason {
  reason_code?: string;
  reason?: string;
}

interface DeleteAccount {
  navigator: Navigator;
  reason: DeletionReason;
  done?: () => void;
}

/**
 * What shared components ask of the features above them, which they cannot import. The feature that can do it
 * listens, and opens its screens on the navigator that came along.
 */
declare module '@/core/EventBus' {
  interface Events {
    OpenCoinStore: { navigator: Navigator; scenario?: PurchaseScenario };
    OpenPremiumPaywall: {
      navigator: Navigator;
      introBtnEvent?: { btnName: string; btnFeature: string };
    };
    StopMatching: undefined;
    AnswerRadar: { adjust_filter: boolean };
    /** Asks whether to report or to block the member. */
    ReportOrBlock: { userId: Id; navigator: Navigator };
    /** Enters the live room that the member is on. */
    JoinAngelRadio: { user: User; navigator: Navigator };
    LogOut: { navigator: Navigator };
    DeleteAccount: DeleteAccount;
  }
}
