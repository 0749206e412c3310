/*
 * Runs the countdown of `NextRooms` on fake timers, once with the screen in view and once without.
 * The room service, the move and the cards are replaced, so a case comes down to how often
 * `mockMove` was called.
 */
import { act, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../../room/Room';
import { RoomProvider } from '../../room/useRoom';
import { NextRooms } from './NextRooms';

/**
 * Jest lifts `jest.mock` above the imports, and lets its factories use outer variables when their
 * names begin with `mock`.
 */
const mockMove = jest.fn();
/**
 * Read at each call, not when the mock is made, so a case can set it before drawing.
 */
let mockIsInView = true;
jest.mock('../../room/RadioManager', () => ({ RadioManager: { moveTo: () => mockMove() } }));
jest.mock('@/platform/navigator/useInView', () => ({ useInView: () => () => mockIsInView }));
jest.mock('@/star/HostGridCard', () => ({ HostGridCard: () => null }));

const host = (id: number) =>
  Object.assign(new User(), { id, peepRoomName: `live-${id}`, peepRoomHistoryId: id });

it.each([
  ['whoever does nothing', true, 1],
  ['nobody who reads something else meanwhile', false, 0],
])('leads %s into one of the next rooms', async (_, isInView, moves) => {
  jest.useFakeTimers();
  mockMove.mockReset();
  mockIsInView = isInView;
  await loadStrings('en');
  jest.spyOn(ApiClient.sharedInstance(), 'fetchVoiceRooms').mockResolvedValue([host(2), host(3)]);
  // Hosted by user 1, so neither 2 nor 3 is filtered out as the room's own host.
  const room = new RoomCore({ user: host(1) }, {} as Navigator) as LiveRoom;
  render(
    <RoomProvider value={room}>
      <NextRooms />
    </RoomProvider>,
  );
  // No time passes, but the mocked reply arrives and the countdown is drawn.
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText(/In 5 seconds/)).toBeTruthy();
  // One second more than the countdown needs.
  await act(() => jest.advanceTimersByTimeAsync(6_000));
  expect(mockMove).toHaveBeenCalledTimes(moves);
  // They choose on their return.
  if (!isInView) expect(screen.queryByText(/seconds/)).toBeNull();
  room.close();
  jest.useRealTimers();
});
