/*
 * Runs the broadcasts against fake timers, with a mocked service that first lists three posts of
 * another member and then one of the member's own behind them. The screen supplies the ticks, so
 * it must be closed at the end to stop them.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { followMegaphone, renewMegaphone, usePostOnAir } from './megaphone';

const ME = 7;
const onAir = jest.spyOn(ApiClient.sharedInstance(), 'fetchForumBroadcastOnAir');
const by = (author: number, ...ids: number[]) => ids.map((id) => ({ id, user: { id: author } }));

it('shows a member their own broadcast at once and for its full time, and then goes on', async () => {
  jest.useFakeTimers();
  const megaphoneConfig = { enable: true };
  session.user = Object.assign(new User(), { id: ME, languages: [1], megaphoneConfig });
  const { result } = renderHook(usePostOnAir);
  const after = async (ms: number) => {
    await act(() => jest.advanceTimersByTimeAsync(ms));
    return result.current?.id;
  };

  onAir.mockResolvedValue(by(1, 1, 2, 3) as never);
  const screen = new MainScreen({} as Navigator);
  followMegaphone(screen);
  expect(await after(0)).toBe(1);
  onAir.mockResolvedValue([...by(1, 1, 2, 3), ...by(ME, 4)] as never);
  expect(await after(59_000)).toBe(1);
  renewMegaphone();
  expect(await after(0)).toBe(4);
  // The tick at 60 seconds comes one second after the member's post appeared and is skipped; the
  // one at 120 brings post 2.
  expect(await after(60_000)).toBe(4);
  expect([await after(60_000), await after(60_000), await after(60_000)]).toEqual([
    2,
    3,
    undefined,
  ]);
  screen.close();
});
