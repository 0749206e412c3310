/*
 * Opens the daily mission dialog on a test phone and presses its buttons, while spies stand in for
 * the client's calls and the video ad. The first test claims the day's pearls under several fates
 * of the request, in a dialog without videos. The second stays in one dialog and watches videos,
 * with failures at the signature and at the payment. Balances come from `served`, which the spied
 * `meShow` hands out, so they show that the member was read anew and not that a sum was added up.
 */
import { act, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';
import { openWishes } from '@/core/openWishes';
import { session } from '@/core/session/state';
import { type Fate, keyedService } from '@/core/testing/keyedService';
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
// Reads `served` at the time of the call, so a test can change the balance between two steps. The
// other fields are copied from the member in the session.
jest
  .spyOn(client, 'meShow')
  .mockImplementation(async () =>
    Object.assign(new User(), session.user, { id: 1, pearl: served }),
  );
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
  // Handed back so that a test can see which of the two callbacks the dialog used, and with what
  // text.
  const outcome = { onEarned: jest.fn(), onFailed: jest.fn() };
  act(() => showDailyMission(navigator, mission, outcome));
  await pass(OPENING_MS);
  return outcome;
}
const hasPearls = () => session.user?.pearl;

// Clears the recorded calls but keeps the implementations, so `meShow` goes on answering in the
// second test.
beforeEach(() => jest.clearAllMocks());
afterEach(() => jest.useRealTimers());

// Each row holds a title, the fates of the coming calls, the service's answer, the balance
// afterwards and the text told. In the third row the claim is no success, yet the balance is 30:
// the member is read anew though nothing is told.
it.each<[string, Fate[], boolean, number, string | undefined]>([
  ['the pearls', [], true, 30, '+20 Pearls 🎉'],
  ['the pearls, also when the answer was lost', ['masked'], true, 30, '+20 Pearls 🎉'],
  ['nothing twice', [], false, 30, undefined],
  ['nothing where the service was not reached', ['cut'], true, 10, undefined],
])('gives %s, and closes', async (_, fates, is_success, balance, told) => {
  const give = jest.fn(() => ({ is_success }));
  const service = keyedService(give);
  service.line.push(...fates);
  claim.mockImplementation(service.operation as never);
  const { onEarned, onFailed } = await open(false);
  press('Claim');
  // The button already reads "Claimed" before any answer has come. Pressing it again must not send
  // a second claim, which the count of `give` proves.
  press('Claimed');
  await pass(0);
  const isReached = fates[0] !== 'cut';
  expect(give).toHaveBeenCalledTimes(isReached ? 1 : 0);
  expect(hasPearls()).toBe(balance);
  // `lastCall` is undefined when the callback was never called, which is what the last two rows
  // expect.
  expect(onEarned.mock.lastCall?.[0]).toBe(told);
  expect(jest.mocked(alert)).toHaveBeenCalledTimes(isReached ? 0 : 1);
  expect(onFailed).toHaveBeenCalledTimes(isReached ? 0 : 1);
  expect(buttons()).toEqual([]);
});

it('pays each video once, also when the signature is late or the answer was lost', async () => {
  await open(true);
  // Differs on purpose from 10 + 5 = 15: a balance of 17 can come from the service alone.
  served = 17;
  const watch = async () => {
    press('Earn extra 5 pearls');
    await pass(0);
  };
  video.mockResolvedValue(true);
  sign.mockRejectedValueOnce(new Error('offline')).mockResolvedValue({ sign: 'second' });
  const paid: string[] = [];
  // `push` returns the new length, at least 1, so every payment that arrives succeeds and leaves
  // its signature in `paid`.
  const service = keyedService(({ sign }: { sign: string }) => ({
    success: Boolean(paid.push(sign)),
  }));
  redeem.mockImplementation(service.operation as never);
  service.line.push('cut');
  await watch();
  // The signature failed after the video: nothing is paid, the balance stays 10, and one alert
  // tells of it.
  expect([hasPearls(), paid, jest.mocked(alert).mock.calls.length]).toEqual([10, [], 1]);
  await watch();
  // The second press asks for a signature again but shows no further video: the one already
  // watched is still owed its pearls.
  expect([hasPearls(), video.mock.calls.length, sign.mock.calls.length]).toEqual([17, 1, 2]);
  expect(screen.getByText('+5 Pearls')).toBeTruthy();
  press('Got it');

  // The pearls have come, and only the answer has not.
  served = 22;
  service.line.push('lost', 'cut');
  await watch();
  expect(screen.queryByText('+5 Pearls')).toBeNull();
  // Settling the open wish brings the reward that the lost answer held back. `paid` then has two
  // entries for two videos, so asking again did not pay twice.
  await act(() => openWishes.settle());
  expect([hasPearls(), video.mock.calls.length, paid]).toEqual([22, 2, ['second', 'second']]);
  press('Got it');

  // A video that resolves to false earns nothing: balance and payments stay as they were.
  video.mockResolvedValue(false);
  await watch();
  expect([hasPearls(), paid.length]).toEqual([22, 2]);
});
