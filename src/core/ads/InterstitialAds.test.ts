import { User } from '@/models/User';
import { interstitialAds } from '@/platform/ads';
import { session } from '../session/state';
import { AdUnit, InterstitialAds } from './InterstitialAds';

jest.mock('@/platform/ads', () => ({
  interstitialAds: { prepareAds: jest.fn(), show: jest.fn() },
}));

const ads = InterstitialAds.sharedInstance();
const network = jest.mocked(interstitialAds);

it('prepares what the server has switched on, and shows nothing to members who pay', () => {
  const member = new User();
  session.user = member;
  ads.prepare();
  member.interstitialAdConfig = {
    enable_match_hangup_ad: true,
    enable_leave_waiting_ad: true,
    enable_friend_calling_ad: true,
  };
  ads.prepare();
  ads.show(AdUnit.MatchEnd);
  member.membership = { is_match_premium: true };
  ads.show(AdUnit.MatchEnd);
  expect(network.prepareAds.mock.calls).toEqual([
    [[AdUnit.CallEnd, AdUnit.WaitingEnd, AdUnit.MatchEnd]],
  ]);
  expect(network.show.mock.calls).toEqual([[AdUnit.MatchEnd]]);
});
