/*
 * Checks that a new day's free gift is loaded when the app comes back to the front, without a
 * restart. Timers and date are faked, and the mocked `onAppState` hands its listener to the test,
 * which then plays the phone's part.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { DAY } from '@/core/time/units';
import { onAppState, type PhoneState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { loadPresents } from './loadPresents';

jest.mock('@/platform/appState', () => ({ onAppState: jest.fn() }));

it('loads each day’s free gift, also when the app stays open', async () => {
  jest.useFakeTimers();
  let change: (state: PhoneState) => void = () => {};
  jest.mocked(onAppState).mockImplementation((listener) => {
    change = listener;
    return { remove: () => {} };
  });
  const client = ApiClient.sharedInstance();
  jest.spyOn(client, 'myPresents').mockRejectedValue(new Error('offline'));
  jest.spyOn(client, 'fetchStreamerDecoationBonus').mockResolvedValue([]);
  const draw = jest.spyOn(client, 'fetchFreeDailyPresent');
  // The answers in order: a failure, a star, and a reply without a gift.
  draw
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce({ gift: { name: 'star' } })
    .mockResolvedValueOnce({});
  const comeBack = async () => {
    change('active');
    // Advancing by nothing lets the pending promises settle before the gift is read.
    await jest.advanceTimersByTimeAsync(0);
    return session.freeGift;
  };
  loadPresents(new MainScreen({} as Navigator));
  await jest.advanceTimersByTimeAsync(5_000);
  expect(await comeBack()).toMatchObject({ name: 'star', is_free: true });
  jest.setSystemTime(Date.now() + DAY);
  // The first return on the new day uses the third answer, which leaves `false`. The second asks
  // no more, so the calls stay at three.
  expect([await comeBack(), await comeBack(), draw.mock.calls.length]).toEqual([false, false, 3]);
  jest.useRealTimers();
});
