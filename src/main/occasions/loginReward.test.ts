/*
 * Follows the daily reward through a lost answer, a repeated visit, a change of day and a restart
 * of the app. What matters throughout is the key sent with a request: a repeated attempt must
 * carry the old one, and a new day must bring its own.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { today } from '@/core/time/dates';
import { DAY } from '@/core/time/units';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { openDialog } from '@/ui/dialogs/catalog/openDialog';
import { giveLoginReward } from './loginReward';

jest.mock('@/ui/dialogs/catalog/openDialog', () => ({ openDialog: jest.fn() }));
const client = ApiClient.sharedInstance();

it('gives cans once a day, also while the app stays open, and when an answer is lost', async () => {
  const record = (day: number) =>
    Object.assign(new User(), { id: 1, coin: 5, loginContinuallyInfo: { status: 'waiting', day } });
  session.user = record(1);
  // Read when the day has changed: the renewed record has a reward waiting again, now for day 2.
  jest.spyOn(client, 'meShow').mockImplementation(async () => record(2));
  const reward = jest.spyOn(client, 'dailyReward');
  // Only the first request fails; all later ones get the answer set below.
  reward.mockRejectedValueOnce(new Error('offline'));
  reward.mockResolvedValue({ reward_coin: 10, coin: 15 });
  const comeIn = () => giveLoginReward(new MainScreen({} as Navigator));

  await expect(comeIn()).rejects.toThrow('offline');
  // The service knows that it has given the cans. The member doesn't.
  changeUser({ loginContinuallyInfo: { status: 'rewarded', day: 1 } });
  // The record says rewarded, yet the unanswered request is repeated and the dialog comes. After
  // that nothing is unanswered, so the second visit gives false; the balance is the 15 from the
  // answer, not 5 + 10 added up here.
  expect([await comeIn(), await comeIn(), session.user.coin]).toEqual([true, false, 15]);
  jest.useFakeTimers({ now: Date.now() + DAY });
  expect([await comeIn(), await comeIn()]).toEqual([true, false]);
  jest.useRealTimers();
  // Three requests with two keys: the lost one and its repetition share the first, and the next
  // day has the second.
  const keys = reward.mock.calls.map(([once]) => Object(once).key);
  expect([keys.length, new Set(keys).size]).toEqual([3, 2]);
  expect(openDialog).toHaveBeenCalledTimes(2);

  // The system has ended the app before the answer came.
  await storage.set(Constants.LOGIN_REWARD, JSON.stringify([{ key: 'earlier', day: today() }]));
  expect(await comeIn()).toBe(true);
  // The request left in storage is taken up with its own key instead of a fresh one.
  expect(Object(reward.mock.lastCall?.[0]).key).toBe('earlier');
});
