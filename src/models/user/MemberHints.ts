import { setAsyncStorageItem } from '@/core/keep';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY } from '@/core/time/units';
import { storage } from '@/platform/storage';
import { MemberSurveys } from './MemberSurveys';

/**
 * Hints and prompts that come once on a device, or until they are marked as shown. Their storage keys are the same for
 * every account on it. No method here fails when the storage does.
 */
export class MemberHints extends MemberSurveys {
  /** Storage keys of what needs no second look in this run. */
  private done?: Readonly<Record<string, true>>;
  private lineRewardAt?: number;

  shouldShowStarTabIntro(): Promise<boolean> {
    return this.isFirstTime('STAR_TAB_INTRO', this.enableStarTabIntro, { againForAdmins: true });
  }

  shouldShowSafeModeDialog(): Promise<boolean> {
    return this.isFirstTime('safeMode', this.enableSafeModeFilterPrompting);
  }

  shouldShowBrivoCampaign(): Promise<boolean> {
    return this.isFirstTime('brivoCampaign', this.brivoCampaign?.enabled);
  }

  shouldShowRatingReward(): Promise<boolean> {
    return this.isFirstTime('ratingReward', this.ratingRewardConfig?.enabled);
  }

  shouldShowTopicHint(): Promise<boolean> {
    return this.isUnmarked('matchTopicHint');
  }

  hasShowTopicHint(): false {
    return this.mark('matchTopicHint');
  }

  shouldTopUpHint(): Promise<boolean> {
    return this.isUnmarked('topUpHint');
  }

  hasShowTopUpHint(): false {
    return this.mark('topUpHint');
  }

  shouldForumCreateHint(): Promise<boolean> {
    return this.isUnmarked('forumCreateHint');
  }

  hasShowForumCreateHint(): false {
    return this.mark('forumCreateHint');
  }

  async shouldShowGalleryHint(): Promise<boolean> {
    return Boolean(this.waitingGallery?.enabled) && this.isUnmarked('shouldShowGalleryHint');
  }

  setGalleryHint(): false {
    return this.mark('shouldShowGalleryHint');
  }

  /** Once a run at most. */
  async shouldShowWinkReplyDialog(): Promise<boolean> {
    const isOn = !this.isAngel && this.winkFemaleConfig?.enabled;
    if (!isOn || !(await this.isUnmarked('showWinkReplyDialog'))) return false;
    this.settle('showWinkReplyDialog');
    return true;
  }

  setWinkReplyDialogShown(): false {
    return this.mark('showWinkReplyDialog');
  }

  /** The member has confirmed to be of age. */
  getHasShowConfirmAgeDialog(): Promise<boolean> {
    return this.isMarked('hasShowedConfirmAgeDialog');
  }

  setHasShowConfirmAgeDialog(): false {
    return this.mark('hasShowedConfirmAgeDialog');
  }

  /** Whether top picks were opened before on this device. Asking opens them. */
  async hasToggleTopPicksBot(): Promise<boolean> {
    return (await this.isMarked('TOP_PICKS_START')) || this.mark('TOP_PICKS_START');
  }

  async shouldShowWinkHello(trigger?: 'profile' | 'toggle'): Promise<boolean> {
    const config = this.winkHelloConfig;
    if (!(config?.enabled || config?.retarget_at) || this.done?.winkHello) return false;
    this.settle('winkHello');
    const sent = await storage.get('winkHello').catch(() => undefined);
    if (sent === undefined) return false;
    const afterProfile = trigger === 'profile' && Boolean(config.show_after_profile);
    if (sent === null) {
      return (
        afterProfile || !trigger || (trigger === 'toggle' && Boolean(config.show_after_toggle))
      );
    }
    // A date means that the second offer was taken up too.
    return afterProfile && Boolean(this.winkRetargetDate()) && Number.isNaN(Date.parse(sent));
  }

  setWinkHello(): void {
    setAsyncStorageItem('winkHello', this.winkRetargetDate() ?? 'true');
  }

  async shouldShowCansRewardHint(): Promise<boolean> {
    if (!this.premiumChatConfig?.enabled) return false;
    this.lineRewardAt ??= await storage.get('LineRewardTimestamp').then(Number, () => serviceNow());
    return serviceNow() - this.lineRewardAt > 3 * DAY;
  }

  async setLineRewardTimestamp(): Promise<number> {
    const now = serviceNow();
    this.lineRewardAt = now;
    await setAsyncStorageItem('LineRewardTimestamp', String(now));
    return now;
  }

  async setPremiumTimestamp(): Promise<number> {
    const now = serviceNow();
    await setAsyncStorageItem('PremiumTimestamp', String(now));
    return now;
  }

  /** True the first time on this device. Without working storage it would come at every start, so never then. */
  private async isFirstTime(
    key: string,
    isOn: boolean | undefined,
    { againForAdmins = false } = {},
  ): Promise<boolean> {
    try {
      if (againForAdmins && this.isAdmin) await storage.remove(key);
      if (!isOn || this.done?.[key]) return false;
      const before = await storage.get(key);
      this.settle(key);
      if (before !== null) return false;
      await storage.set(key, 'true');
      return true;
    } catch {
      return false;
    }
  }

  private async isMarked(key: string, whenUnreadable = false): Promise<boolean> {
    if (this.done?.[key]) return true;
    const marked = await storage.get(key).then(
      (value) => value !== null,
      () => whenUnreadable,
    );
    if (marked) this.settle(key);
    return marked;
  }

  /** The hint is due. */
  private async isUnmarked(key: string): Promise<boolean> {
    return !(await this.isMarked(key, true));
  }

  /** Remembers the hint as shown. Answers false: it is not due any more. */
  private mark(key: string): false {
    this.settle(key);
    setAsyncStorageItem(key, 'true');
    return false;
  }

  private settle(key: string): void {
    this.done = { ...this.done, [key]: true };
  }

  /** A wink hello that was sent may be offered again to members without a plan. */
  private winkRetargetDate(): string | undefined {
    return this.isAnyPremium() ? undefined : this.winkHelloConfig?.retarget_at;
  }
}
