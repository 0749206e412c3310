/*
 * Takes a host through three rooms under fake time, with a real RoomCore and a stub for the
 * messages that keeps the counting functions by type. Each room gets a tally of its own, so
 * figures can pass from one to the next only through storage.
 */
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore, type RoomEntry } from '../../room/Room';
import { createTally } from './createTally';

/**
 * Advancing by zero lets pending promises, such as the reading of the stored tally, finish.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

async function openRoom(roomHistoryId: number, entry: Partial<RoomEntry> = {}) {
  const host = { user: new User(), isHost: true, ...entry };
  const room = new RoomCore(host, {} as Navigator) as LiveRoom;
  const heard: Record<string, (message: object) => void> = {};
  const count = (type: string, react: (message: object) => void) => {
    heard[type] = react;
  };
  const tally = createTally(Object.assign(room, { messages: { count } }) as never);
  room.about.change({ phase: 'open', roomHistoryId });
  await settle();
  /** Somebody's app tells so at that time. */
  const hear = (type: string, at: number) => heard[type]?.({ messageUUID: `5-${at}` });
  return { room, tally, hear };
}

it('goes on counting when the host’s app has ended and come back to the stream', async () => {
  jest.useFakeTimers();
  const { room, hear } = await openRoom(8);
  const came = Date.now();
  for (const type of ['join', 'join', 'follow']) hear(type, came);
  await jest.advanceTimersByTimeAsync(600_000);
  room.close();

  const back = await openRoom(8, { isRestore: true });
  // The newest message is told again.
  for (const at of [came, Date.now()]) back.hear('join', at);
  // Three arrivals are the two stored ones and the one told just now; the one stamped with the
  // first visit's time is older than the return and isn't added. The stored start lies 600 seconds
  // back.
  expect(back.tally.get()).toMatchObject({ audience: 3, followers: 1, earlierSeconds: 600 });
  back.room.close();

  // A new stream without isRestore doesn't read the stored figures, so it starts from zero.
  const next = await openRoom(9);
  expect(next.tally.get()).toMatchObject({ audience: 0, earlierSeconds: 0 });
  next.room.close();
  jest.useRealTimers();
});
