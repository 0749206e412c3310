/*
 * Takes one occasion through a gift that has to wait and a sign-out that drops one. Joining and
 * ending a live room makes the member busy and free.
 */
import type { Navigator } from '@/platform/navigator/types';
import { forgetSession } from '../session/forget';
import { takeRoomStep } from '../session/liveRoom';
import { givenOnce } from './givenOnce';
import { MainScreen } from './MainScreen';

it('tells the next time what has come while the member was busy, and nobody else', async () => {
  const take = jest.fn(async () => 'cans' as string | undefined);
  const tell = jest.fn();
  const screen = new MainScreen({} as Navigator);
  const occasion = givenOnce(take, tell);

  takeRoomStep('join');
  expect(await occasion(screen)).toBe(false);
  takeRoomStep('end');
  expect(await occasion(screen)).toBe(true);
  // The busy round took the gift and kept it, so the free round told it without a second `take`.
  expect([take.mock.calls.length, tell.mock.calls]).toEqual([1, [['cans', screen]]]);

  takeRoomStep('join');
  await occasion(screen);
  await forgetSession();
  // With nothing new to take, only a gift left over from before the sign-out could still be told.
  take.mockResolvedValue(undefined);
  takeRoomStep('end');
  expect(await occasion(screen)).toBe(false);
  expect(tell).toHaveBeenCalledTimes(1);
});
