/*
 * Watches through `useFollowed` what a component shows while follows, answers and failures arrive.
 * The first test emits answers with the time they were asked; the second lets replies go missing
 * and compares what is shown with what the service holds.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { runningTime } from '@/platform/runningTime';
import { Unreached } from '@/platform/SpokenError';
import { EventBus } from './EventBus';
import { follow, useFollowed } from './follow';
import { openWishes } from './openWishes';
import { keyedService } from './testing/keyedService';

it('shows the newest word about a follow in every copy of a record, whichever phone has changed it', async () => {
  jest.spyOn(ApiClient.sharedInstance(), 'followUser').mockResolvedValue({});
  const copy = renderHook(() => useFollowed(7, false)).result;
  const shown = (answer: unknown, askedAt: number) => {
    act(() => EventBus.emit('Answered', { answer, askedAt }));
    return copy.current;
  };
  // Taken before the follow, so `before - 1` is surely older than the time noted with the change.
  const before = runningTime();
  await act(() => follow(7));
  expect(copy.current).toBe(true);
  const page = { data: [{ user: { id: 7, followed: false } }] };
  // This answer was on its way before the change.
  expect(shown(page, before - 1)).toBe(true);
  // A record without `followed` says nothing about it, so the known state stays.
  expect(shown({ id: 7 }, runningTime())).toBe(true);
  // The same page, asked after the change, now outweighs it.
  expect(shown(page, runningTime())).toBe(false);
});

it('shows what has come of each press, also when the answer is lost, and lets the last one count', async () => {
  const client = ApiClient.sharedInstance();
  // What the service holds, whatever the caller gets to hear.
  let isFollowed = false;
  const turn = (to: boolean) => () => {
    isFollowed = to;
  };
  const [on, off] = [keyedService(turn(true)), keyedService(turn(false))];
  jest.spyOn(client, 'followUser').mockImplementation(on.operation as never);
  jest.spyOn(client, 'unfollowUser').mockImplementation(off.operation as never);
  const shown = renderHook(() => useFollowed(8, false)).result;

  // One lost answer doesn't reach the caller as a failure.
  on.line.push('lost');
  await act(() => follow(8));
  expect(shown.current).toBe(true);

  off.line.push('lost', 'cut');
  await act(() => expect(follow(8, false)).rejects.toThrow(Unreached));
  // The service has carried out the unfollow, but the caller doesn't know: the old state stays on
  // show until `settle` clears it up.
  expect([shown.current, isFollowed]).toEqual([true, false]);
  await act(openWishes.settle);
  expect(shown.current).toBe(false);

  // This follow stays open while a later unfollow of the same member succeeds. Settling must not
  // bring the follow back.
  on.line.push('lost', 'cut');
  await act(() => expect(follow(8)).rejects.toThrow(Unreached));
  await act(() => follow(8, false));
  await act(openWishes.settle);
  expect([shown.current, isFollowed]).toEqual([false, false]);
});
