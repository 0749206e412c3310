/*
 * Leads one member through changing states and compares at the end all that reached the mocked ad
 * network.
 */
import { User } from '@/models/User';
import { interstitialAds } from '@/platform/ads';
import { session } from '../session/state';
import { settings } from '../settings';
import { InterstitialAds } from './InterstitialAds';

jest.mock('@/platform/ads', () => ({
  interstitialAds: { prepareAds: jest.fn(), show: jest.fn() },
}));

const ads = InterstitialAds.sharedInstance();
const network = jest.mocked(interstitialAds);

it('prepares what the server has switched on, and shows nothing to members who pay or are in a call', () => {
  const member = new User();
  session.user = member;
  ads.prepare();
  // Without a config every moment is off, so neither call gets through.
  ads.show('MatchEnd');
  member.interstitialAdConfig = { enable_match_hangup_ad: true, enable_leave_waiting_ad: true };
  ads.prepare();
  // The config has no switch for this moment, so only the next call shows an ad.
  ads.show('CallEnd');
  ads.show('MatchEnd');
  session.callState = session.CallState.Ringing;
  ads.show('MatchEnd');
  // Frees the line again, so that the membership alone stops the last ad.
  session.callState = session.CallState.None;
  member.membership = { is_match_premium: true };
  ads.show('MatchEnd');
  const { AD_UNIT_WAITING_END_ANDROID: waiting, AD_UNIT_MATCH_END_ANDROID: match } = settings;
  expect(network.prepareAds.mock.calls).toEqual([[[waiting, match]]]);
  expect(network.show.mock.calls).toEqual([[match]]);
});
