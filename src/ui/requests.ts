import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

/** The place where cans or a membership were offered. */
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

/** The button that led to a paywall, and its feature. */
export interface IntroBtnEvent {
  btnName?: string;
  btnFeature?: string;
}

/**
 * Requests from shared components to features, which they can't import. The responsible feature listens, and opens its
 * screens with the given navigator.
 */
declare module '@/core/EventBus' {
  interface Events {
    OpenCoinStore: { navigator: Navigator; scenario?: PurchaseScenario };
    /** Offers the next higher membership. */
    OpenPremiumPaywall: { navigator: Navigator; introBtnEvent?: IntroBtnEvent };
    AnswerRadar: { adjust_filter: boolean };
    /** Asks whether to report or block the member. */
    ReportOrBlock: { userId: Id; navigator: Navigator };
    /** Enters the member's current live room. */
    JoinAngelRadio: { user: User; navigator: Navigator };
    /** Enters one of the popular live rooms. */
    EnterHotLiveRoom: undefined;
  }
}
