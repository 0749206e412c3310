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

/** The pages of a membership's introduction, each about a feature. */
export type IntroPager =
  | 'MatchSpeedUp'
  | 'CallOnlineList'
  | 'FindTargetFilter'
  | 'FreeWink'
  | 'MatchRecord'
  | 'MoveLocation'
  | 'SeeFriendPic'
  | 'NearBy'
  | 'UnlockChatRoomFromTextPair'
  | 'AlreadyRead'
  | 'IncludeVip';

/** Which memberships are offered, and where the offer begins. */
export interface PaywallRequest {
  navigator: Navigator;
  /** The next one above the member's own, unless it is named. */
  kind?: 'premium' | 'star_premium' | 'match_premium' | 'premium_aurix';
  introBtnEvent?: IntroBtnEvent;
  /** The page about the feature that the member wanted. */
  firstPage?: IntroPager;
}

/**
 * What shared components ask of the features above them, which they cannot import. The feature that can do it
 * listens, and opens its screens on the navigator that came along.
 */
declare module '@/core/EventBus' {
  interface Events {
    OpenCoinStore: { navigator: Navigator; scenario?: PurchaseScenario };
    OpenPremiumPaywall: PaywallRequest;
    StopMatching: undefined;
    AnswerRadar: { adjust_filter: boolean };
    /** Asks whether to report or to block the member. */
    ReportOrBlock: { userId: Id; navigator: Navigator };
    /** Enters the live room that the member is on. */
    JoinAngelRadio: { user: User; navigator: Navigator };
  }
}
