import { interstitialAds } from '@/platform/ads';
import { isIOS } from '@/platform/os';
import { session } from '../session/state';
import { settings } from '../settings';

/** The moments after which a full-screen ad may come: its id in the ad network, and the service's switch for it. */
const moments = {
  /** A call with a friend has ended. */
  CallEnd: {
    unit: isIOS ? settings.AD_UNIT_CALL_END_IOS : settings.AD_UNIT_CALL_END_ANDROID,
    option: 'enable_friend_calling_ad',
  },
  /** The member has left the waiting line. */
  WaitingEnd: {
    unit: isIOS ? settings.AD_UNIT_WAITING_END_IOS : settings.AD_UNIT_WAITING_END_ANDROID,
    option: 'enable_leave_waiting_ad',
  },
  /** A match call was hung up. */
  MatchEnd: {
    unit: isIOS ? settings.AD_UNIT_MATCH_END_IOS : settings.AD_UNIT_MATCH_END_ANDROID,
    option: 'enable_match_hangup_ad',
  },
} as const;

type Moment = keyof typeof moments;

const isOn = ({ option }: (typeof moments)[Moment]) =>
  Boolean(session.user?.interstitialAdConfig?.[option]);

const manager = {
  /** Loads the ads that the server has switched on for the member. Ask for consent first. */
  prepare() {
    const units = Object.values(moments).filter(isOn);
    if (units.length) interstitialAds.prepareAds(units.map(({ unit }) => unit));
  },

  /** Members who pay see no ads. Nor does one lie over the next call, which may ring already. */
  show(moment: Moment) {
    const isFree = session.callState === session.CallState.None;
    if (isOn(moments[moment]) && isFree && !session.user?.isAnyPremium())
      interstitialAds.show(moments[moment].unit);
  },
};

export const InterstitialAds = { sharedInstance: () => manager };
