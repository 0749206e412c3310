import { isInTW } from '@/core/session/languages';
import { settings } from '@/core/settings';
import { isIphoneX } from '@/core/Theme';
import { isIOS } from '@/platform/os';
import { partnerLive } from '@/platform/partnerLive';
import type { Privilege } from '../Privilege';
import { MemberPlans } from './MemberPlans';

/** Which features the member has, and which checks stand before them. */
export class MemberRules extends MemberPlans {
  private fastMatchHintDone?: boolean;

  /** Answers the partner product's token. It runs on iPhones only. */
  isLiveReady(): string | false {
    return (partnerLive && isIOS && this.tumoEnabled && this.tumoToken) || false;
  }

  isMatchLiveAvailable(): boolean {
    return Boolean(this.isLiveReady() && this.gender);
  }

  isWaveEnabled(): boolean {
    const { forum_trending_header, forum_trending_list } = this.waveEntryConfig ?? {};
    return Boolean(forum_trending_header || forum_trending_list);
  }

  shouldShowNativeAdAtForumList(): boolean {
    return isIOS && Boolean(this.nativeAdDisplayConfig?.forum_list);
  }

  shouldShowNativeAdAtForumComment(): boolean {
    return isIOS && Boolean(this.nativeAdDisplayConfig?.forum_comment);
  }

  canUseReplayKit(): boolean {
    return isIphoneX() && Boolean(this.replaykitConfig?.enabled);
  }

  getIsEnabledFaceFilter(): boolean {
    return Boolean(this.faceFilterConfig?.enabled);
  }

  getFirebaseDatabaseURL(): string {
    return this.firebaseConfig?.database_url ?? settings.FIREBASE_DATABASE_URL;
  }

  isHardBan(): boolean {
    return Boolean(this.banned_config?.is_hard_ban);
  }

  isSoftBan(): boolean {
    return Boolean(this.banned_config?.is_soft_ban);
  }

  isEmailVerified(): boolean {
    return !this.isSchoolAcount || Boolean(this.emailVerified);
  }

  shouldVerifyGuest(): boolean {
    return Boolean(this.enableGuestMode) && !this.phoneVerified;
  }

  needPhoneVerified(): boolean {
    return (
      !this.forumPhoneVerified &&
      Boolean(this.phoneVerifyConfig?.enabled && this.phoneVerifyConfig.url)
    );
  }

  /** Whether a member of this experiment group has to verify their phone by SMS. */
  needVerified(group: string): boolean {
    const config = this.smsVerificationConfig;
    if (!config?.enabled || (config.membership_verification && !config.premium_enabled)) {
      return false;
    }
    return config.group === group && !this.smsPhoneVerified && isInTW();
  }

  /** Men complete their profile before they call a star. */
  shouldShowEditDialog(): boolean {
    const complete = this.interests?.[0]?.title && this.profilePicture;
    return Boolean(this.enableForceUploadProfile && this.gender) && !complete;
  }

  /** Whether the member's VIP level grants this; a bullet comment's kind has a level of its own. */
  checkVLevelPrivilege({ type, bullet_type }: { type: Privilege; bullet_type?: string }): boolean {
    const levels = this.vLevelPrivilege;
    const needed =
      type === 'bullet_comment' ? levels?.bullet_comment?.[bullet_type ?? ''] : levels?.[type];
    return typeof needed === 'number' && needed <= (this.vipBadgeLevel ?? 0);
  }

  /** Shown to men until they have seen it in this run, or are found to have the match plan. */
  shouldShowFastMatchHint(): boolean {
    this.fastMatchHintDone ||= this.membership?.is_match_premium;
    return !this.fastMatchHintDone && Boolean(this.enableSpeedUp && this.gender);
  }

  setFastMatchHintFlag(): void {
    this.fastMatchHintDone = true;
  }
}
