import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import type { IntroBtnEvent, PurchaseScenario } from '@/ui/requests';
import type { IAPProductItem } from './state/IAPProductItem';
import type { PlanKind } from './state/kinds';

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

interface Options {
  introBtnEvent?: IntroBtnEvent;
  /** The page with which the introduction begins. */
  initIntroIndex?: IntroPager;
}

/** The membership above the one that the member has. */
const nextPlan = () => (session.user?.membership?.is_premium ? 'premium_aurix' : 'premium');

const paywalls = () => import('./state/showPaywall');

/**
 * Opens every offer of the app. Make one with your own navigator and name what is wanted: which paywall opens depends
 * on the member. None does before the products are known.
 */
export class PurchaseController {
  constructor(private readonly navigator: Navigator) {}

  async showCoin(scenario: PurchaseScenario = 'default'): Promise<void> {
    await (await paywalls()).showCans(this.navigator, scenario);
  }

  async showIntro(kind: PlanKind = nextPlan(), options: Options = {}): Promise<void> {
    await (await paywalls()).showPlans(this.navigator, { kind }, options);
  }

  /** Goes straight to the list of plans. */
  async showDetail(kind: PlanKind, options: Pick<Options, 'introBtnEvent'> = {}): Promise<void> {
    await (await paywalls()).showPlans(this.navigator, { kind, isDirect: true }, options);
  }

  /** Returns whether there was something to offer. */
  async showIntroByScenario(kind: PlanKind, scenario: PurchaseScenario): Promise<boolean> {
    return (await paywalls()).showPlans(this.navigator, { kind }, { scenario });
  }

  /** Buys a boost of the profile at once. */
  async showSpotlight(
    item: IAPProductItem,
    paymentButton: string,
    introBtnEvent: IntroBtnEvent,
    done = () => {},
  ): Promise<void> {
    const { buyBoost } = await import('./state/buyPlan');
    await buyBoost(this.navigator, item, { paymentButton, introBtnEvent }, done);
  }

  /** The button "Restore Purchases". */
  async restorePurchases(): Promise<void> {
    await (await import('./state/restore')).restorePurchases();
  }
}
