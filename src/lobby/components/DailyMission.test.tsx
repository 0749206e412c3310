import { act, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { OPENING_MS } from '@/ui/dialogs/LightBoxBuilder';
import { buttons, pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { showDailyMission } from './DailyMission';

jest.mock('@/core/tracking/reportEvent');
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));

const client = ApiClient.sharedInstance();
const claim = jest.spyOn(client, 'accomplishMission');
const sign = jest.spyOn(client, 'fetchAdRedeemSign');
const redeem = jest.spyOn(client, 'adRedeem');
/** More pearls may have come than this reward, as by gifts. */
let served = 30;
jest
  .spyOn(client, 'meShow')
  .mockImplementation(async () => Object.assign(new User(), session.user, { pearl: served }));
const video = jest.spyOn(RewardedAdManager.sharedInstance(), 'show');

const pearls = (amount: number) => ({
  day: 3,
  reward_type: 'pearl',
  reward_info: { amount, name: 'Pearls' },
});
const badge = { reward_type: 'badge', reward_info: { amount: 1, name: 'Badge' } };
const mission = { rule_condition: 'app_login', rewards: [pearls(20), badge] };

async function open(hasVideos: boolean) {
  const navigator = await startPhone();
  session.user = Object.assign(new User(), {
    pearl: 10,
    loginMissionEnabledConfig: {
      enabled: true,
      advertise_redeem_pearl_enabled: hasVideos,
      advertise_redeem_pearl_amount: 5,
    },
  });
  const earned = jest.fn();
  act(() => showDailyMission(navigator, mission, earned));
  await pass(OPENING_MS);
  return earned;
}
const hasPearls = () => session.user?.pearl;

beforeEach(() => jest.clearAllMocks());
afterEach(() => jest.useRealTimers());

it.each([
  ['the pearls', { is_success: true }, 30, '+20 Pearls 🎉'],
  ['nothing twice', { is_success: false }, 30, undefined],
  ['nothing without an answer', undefined, 10, undefined],
])('gives %s, and closes', async (_, answer, balance, told) => {
  if (answer) claim.mockResolvedValueOnce(answer);
  else claim.mockRejectedValue(new Error('offline'));
  const earned = await open(false);
  press('Claim');
  press('Claimed');
  await pass(0);
  expect(new Set(claim.mock.calls.map(([, once]) => once)).size).toBe(1);
  expect(hasPearls()).toBe(balance);
  expect(earned.mock.lastCall?.[0]).toBe(told);
  expect(jest.mocked(alert)).toHaveBeenCalledTimes(answer ? 0 : 1);
  expect(buttons()).toEqual([]);
});

it('pays each video once, also when the signature is late or the answer was lost', async () => {
  await open(true);
  served = 17;
  const watch = async () => {
    press('Earn extra 5 pearls');
    await pass(0);
  };
  video.mockResolvedValue(true);
  sign.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ sign: 'second' });
  redeem.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ success: true });
  await watch();
  expect([hasPearls(), redeem.mock.lastCall, jest.mocked(alert).mock.calls.length]).toEqual([
    10,
    [{ sign: 'second' }],
    1,
  ]);
  await watch();
  expect([hasPearls(), video.mock.calls.length, sign.mock.calls.length]).toEqual([17, 1, 2]);
  expect(screen.getByText('+5 Pearls')).toBeTruthy();
  press('Got it');

  // The pearls have come, and only the answer has not.
  served = 22;
  redeem.mockRejectedValueOnce(new Error('offline')).mockResolvedValueOnce({ success: false });
  await watch();
  await watch();
  expect([hasPearls(), video.mock.calls.length, redeem.mock.calls.length]).toEqual([22, 2, 4]);
  press('Got it');

  video.mockResolvedValue(false);
  await watch();
  expect([hasPearls(), redeem.mock.calls.length]).toEqual([22, 4]);
});
