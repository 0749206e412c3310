/*
 * Drives the connection part of a bare room core with fake timers, emitting connection events and
 * reading its state after a given time.
 */
import { EventBus } from '@/core/EventBus';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { createConnection } from './createConnection';
import { type LiveRoom, RoomCore } from './Room';

it('tells of a lost connection only when it does not come back at once', () => {
  jest.useFakeTimers();
  const room = new RoomCore({ user: new User() }, {} as Navigator) as LiveRoom;
  const connection = createConnection(room);
  const after = (isThere: boolean, ms: number) => {
    EventBus.emit('RadioRoomConnection', isThere);
    jest.advanceTimersByTime(ms);
    return connection.get().isLost;
  };
  // The return after 2,000 ms stops the pending timer; otherwise the next 5,000 ms would run it.
  expect([after(false, 2_000), after(true, 5_000)]).toEqual([false, false]);
  expect([after(false, 5_000), after(true, 0)]).toEqual([true, false]);
  room.close();
  jest.useRealTimers();
});
