import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore, type RoomEntry } from '../../room/Room';
import { createTally } from './createTally';

const settle = () => jest.advanceTimersByTimeAsync(0);

async function openRoom(roomHistoryId: number, entry: Partial<RoomEntry> = {}) {
  const host = { user: new User(), isHost: true, ...entry };
  const room = new RoomCore(host, {} as Navigator) as LiveRoom;
  const tally = createTally(room);
  room.about.change({ phase: 'open', roomHistoryId });
  await settle();
  return { room, tally };
}

it('goes on counting when the host’s app has ended and come back to the stream', async () => {
  jest.useFakeTimers();
  const { room, tally } = await openRoom(8);
  tally.change({ audience: 3, followers: 1 });
  await jest.advanceTimersByTimeAsync(600_000);
  room.close();

  const back = await openRoom(8, { isRestore: true });
  back.tally.change(({ audience }) => ({ audience: audience + 1 }));
  expect(back.tally.get()).toMatchObject({ audience: 4, followers: 1, earlierSeconds: 600 });
  back.room.close();

  const next = await openRoom(9);
  expect(next.tally.get()).toMatchObject({ audience: 0, earlierSeconds: 0 });
  next.room.close();
  jest.useRealTimers();
});
