/*
 * Turns the member's plans, sale settings and block settings into yes-or-no answers about what to
 * offer. The answers are worked out anew at each call from fields that the class inherits, so a
 * changed plan or setting counts at once. Timed offers are measured in seconds against the
 * service's clock. Two calls leave something behind for later answers: one blocks the sale of
 * cans, the other notes when the VIP dialog was shown.
 */
import { isInJP } from '@/core/session/languages';
import { serviceNow } from '@/core/time/serviceClock';
import { isAndroid } from '@/platform/os';
import { MemberDisplay } from './MemberDisplay';

/**
 * Takes milliseconds and gives seconds, negative for a time still to come.
 */
const secondsSince = (time: number) => (serviceNow() - time) / 1000;

/** What the member's plans and the running sales mean for what is offered to them. Without a plan or settings all is off. */
export class MemberPlans extends MemberDisplay {
  private vipHintShownAt?: number;

  isAnyPremium(): boolean {
    const { is_premium, is_premium_aurix, is_star_premium, is_match_premium } =
      this.membership ?? {};
    return Boolean(is_premium || is_premium_aurix || is_star_premium || is_match_premium);
  }

  shouldShowAd(): boolean {
    return !this.adDisabled && !this.isAngel;
  }

  isCansPaymentEnabled(): boolean {
    return isAndroid && Boolean(this.enableCansPayment);
  }

  isCoinPurchaseVisible(): boolean {
    return !this.enableDailyLimit || !this.membership?.is_premium;
  }

  shouldShowLimitedSell(): boolean {
    return Boolean(
      this.limitedSellConfig?.enabled &&
        !this.membership?.is_star_premium &&
        !this.membership?.is_match_premium &&
        !this.hideFreeTrial &&
        this.isLimitedSellOpen(),
    );
  }

  shouldShowStarLimitedSell(): boolean {
    return this.shouldShowLimitedSell();
  }

  shouldShowMatchLimitedSell(): boolean {
    return this.shouldShowLimitedSell();
  }

  /**
   * Needs `hideFreeTrial` set, where `shouldShowLimitedSell` needs it unset, so the two are never
   * shown together. The sale's start and length play no part here.
   */
  shouldShowJPVIPLimitedSell(): boolean {
    return Boolean(
      this.limitedSellConfig?.enabled &&
        !this.hasMatchStarOrVIP() &&
        this.hideFreeTrial &&
        this.enableJpPremiumFreeTrial,
    );
  }

  shouldShowJapanFreeTrialBanner(): boolean {
    return !this.hasMatchStarOrVIP() && !this.hideFreeTrial && isInJP();
  }

  /** The first month for less: what is said of it, and how long it runs. */
  introductoryOffer() {
    // V2 is also the answer when it is switched off or absent, so callers must check `enabled`
    // themselves.
    return this.iapIntroductoryConfigV3?.enabled
      ? this.iapIntroductoryConfigV3
      : this.iapIntroductoryConfigV2;
  }

  shouldShowIntroductorySell(): boolean {
    const offer = this.introductoryOffer();
    if (!offer?.enabled || this.membership?.is_premium) return false;
    const { time_limit = 0, assigned_at = 0 } = offer;
    // `assigned_at` is in seconds, hence the factor. Started seconds count as whole: with a limit
    // of 3600 and 3599.5 seconds gone, 3600 - 3600 leaves 0 and the offer is over.
    return time_limit - Math.ceil(secondsSince(assigned_at * 1000)) > 0;
  }

  shouldHideFreeTrial(): boolean {
    const { enabled, hide_free_trial_after_expired } = this.limitedSellConfig ?? {};
    return Boolean(
      this.hideFreeTrial || (enabled && hide_free_trial_after_expired && !this.isLimitedSellOpen()),
    );
  }

  shouldShowPurchaseAtOnBoarding(): boolean {
    return Boolean(
      this.enableOnBoardingFreeTrial &&
        this.enablePlusPremium &&
        !this.membership?.is_match_premium,
    );
  }

  shouldLockFriendProfile(): boolean {
    return !this.membership?.is_premium && Boolean(this.friendProfileLockConfig?.enabled);
  }

  shouldBlockCans(): boolean {
    return Boolean(this.cansIapBlockConfig?.enabled && this.cansIapBlockConfig.should_block);
  }

  /** The way a paid call is billed has changed: from now on cans are not sold. */
  blockCansIfNeeded(): void {
    // Changes the settings object in place, so the block lasts only as long as that object is
    // kept.
    if (this.cansIapBlockConfig?.enabled) this.cansIapBlockConfig.should_block = true;
  }

  shouldBlockIAPPremium(): boolean {
    return Boolean(this.vipIapBlockConfig?.enabled && this.vipIapBlockConfig.should_block);
  }

  /** Members who cannot buy a plan in the app are shown the other way now and then. */
  shouldShowLineVipSubcriptionDialog(): boolean {
    const { enabled, display_cycle = 0 } = this.vipIapBlockConfig ?? {};
    // A dialog never shown counts as shown in 1970, so the first one is due at once unless the
    // cycle is decades long.
    return Boolean(enabled) && secondsSince(this.vipHintShownAt ?? 0) > display_cycle;
  }

  setLineVipSubcriptionDialogTimeStamp(): void {
    this.vipHintShownAt = serviceNow();
  }

  shouldShowPaywallHorizontalEnable(): boolean {
    return this.subscriptionViewStyleConfig?.group === 'A';
  }

  hasInfiniteMatchCall(): boolean {
    return Date.parse(this.mateSpeedBoostExpiredAt ?? '') > serviceNow();
  }

  /**
   * Unlike `isAnyPremium`, this leaves out `is_premium_aurix`: a member with that plan alone still
   * gets the Japanese offers.
   */
  private hasMatchStarOrVIP(): boolean {
    const { is_premium, is_star_premium, is_match_premium } = this.membership ?? {};
    return Boolean(is_premium || is_star_premium || is_match_premium);
  }

  private isLimitedSellOpen(): boolean {
    const { start_time = '', time_limit = 0 } = this.limitedSellConfig ?? {};
    // An unreadable start gives NaN, which fails both comparisons, so the sale counts as closed.
    // With a limit of 60, it is open 59 seconds after the start and closed at 60.
    const elapsed = secondsSince(new Date(start_time).getTime());
    return elapsed > 0 && elapsed < time_limit;
  }
}
