import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** Where a member was when cans or a membership were offered. */
export type PurchaseScenario =
  | 'default'
  | 'fast_pass'
  | 'unlock_forum'
  | 'unlock_profile'
  | 'hello'
  | 'on_boarding'
  | 'match_invitation'
  | 'background_waiting'
  | 'match_ticket'
  | 'call_angel'
  | 'message_angel'
  | 'from_calling';

/** The button that led to a paywall, and the feature it belongs to. */
export interface IntroBtnEvent {
  btnName?: string;
  btnFeature?: string;
}

/**
 * What shared components ask of the features above them, which they cannot import. The feature that can do it
 * listens, and opens its screens on the navigator that came along.
 */
declare module '@/core/EventBus' {
  interface Events {
    OpenCoinStore: { navigator: Navigator; scenario?: PurchaseScenario };
    /** Offers the next membership above the member's own. */
    OpenPremiumPaywall: { navigator: Navigator; introBtnEvent?: IntroBtnEvent };
    AnswerRadar: { adjust_filter: boolean };
    /** Asks whether to report or to block the member. */
    ReportOrBlock: { userId: Id; navigator: Navigator };
    /** Enters the live room that the member is on. */
    JoinAngelRadio: { user: User; navigator: Navigator };
    /** Leads into one of the popular live rooms. */
    EnterHotLiveRoom: undefined;
  }
}
