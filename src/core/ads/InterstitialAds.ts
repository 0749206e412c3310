import { interstitialAds } from '@/platform/ads';
import { isIOS } from '@/platform/os';
import { session } from '../session/state';
import { settings } from '../settings';

/** The moments that may show a full-screen ad, by the ad network's ids. */
export const AdUnit = {
  /** A call with a friend has ended. */
  CallEnd: isIOS ? settings.AD_UNIT_CALL_END_IOS : settings.AD_UNIT_CALL_END_ANDROID,
  /** A match call was hung up. */
  MatchEnd: isIOS ? settings.AD_UNIT_MATCH_END_IOS : settings.AD_UNIT_MATCH_END_ANDROID,
  /** The member has left the waiting line. */
  WaitingEnd: isIOS ? settings.AD_UNIT_WAITING_END_IOS : settings.AD_UNIT_WAITING_END_ANDROID,
} as const;

const manager = {
  /** Loads the ads that the server has switched on for the member. Ask for consent first. */
  prepare() {
    const config = session.user?.interstitialAdConfig;
    const units = [
      config?.enable_friend_calling_ad && AdUnit.CallEnd,
      config?.enable_leave_waiting_ad && AdUnit.WaitingEnd,
      config?.enable_match_hangup_ad && AdUnit.MatchEnd,
    ].filter((unit) => typeof unit === 'string');
    if (units.length) interstitialAds.prepareAds(units);
  },

  /** Members who pay see no ads. */
  show(unit: string) {
    if (!session.user?.isAnyPremium()) interstitialAds.show(unit);
  },
};

export const InterstitialAds = { sharedInstance: () => manager };
