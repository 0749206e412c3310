/** @jest-environment node */
import { World } from '../../world/World';
import { Database } from '../database/Database';
import { keepLiveRooms } from './keepLiveRooms';

/**
 * The rooms are followed before the first one opens, so these tests also show that streams.each
 * reaches rooms opened later.
 */
function openRoom() {
  const world = new World('http://localhost');
  const { clock, members, streams } = world;
  const live = new Database(clock.now);
  keepLiveRooms(world, live);
  const stream = streams.open(members.add({}), 'Tonight');
  return { clock, members, streams, live, stream, room: `radio_room/${stream.id}` };
}

it('ends a room whose host has gone for good', () => {
  const world = new World('http://localhost');
  const { clock, members, streams } = world;
  const live = new Database(clock.now);
  keepLiveRooms(world, live);
  const stream = streams.open(members.add({}), 'Tonight');
  // Its online state is never written, yet it must end as well: the wait starts with the opening,
  // not with the first sign of the host.
  const forgotten = streams.open(members.add({}), 'Nobody comes');
  const isThere = (online: boolean) => live.set(`radio_room/${stream.id}/online_state`, { online });
  isThere(false);
  clock.move(9 * 60_000);
  // Comes in the ninth minute and stops the wait of ten. The 18 minutes that have passed by the
  // next check end the forgotten room but not this one.
  isThere(true);
  clock.move(9 * 60_000);
  expect(forgotten.endedAt).toBeDefined();
  // The wait begins anew here and gets nothing from the first absence: the room is still open
  // after 9 minutes and ends with the tenth.
  isThere(false);
  clock.move(9 * 60_000);
  expect([stream.endedAt, live.read(`radio_room/${stream.id}/host_left`)]).toEqual([
    undefined,
    null,
  ]);
  clock.move(60_000);
  expect(live.read(`radio_room/${stream.id}/host_left`)).toBe(true);
  clock.stop();
});

it('knows whether a host shows a picture', () => {
  const world = new World('http://localhost');
  const live = new Database(world.clock.now);
  keepLiveRooms(world, live);
  const stream = world.streams.open(world.members.add({}), 'Tonight');
  for (const enabled of [true, false]) {
    live.set(`radio_room/${stream.id}/video_streaming_info`, { enabled });
    expect(stream.showsVideo).toBe(enabled);
  }
  world.clock.stop();
});

it('keeps of a long talk only the end', () => {
  const world = new World('http://localhost');
  const live = new Database(world.clock.now);
  keepLiveRooms(world, live);
  const lines = `radio_room/${world.streams.open(world.members.add({}), 'Tonight').id}/messages_v2`;
  // The keys run from 1000-1 to 1299-1. With four digits throughout, their order as text is the
  // order of the numbers, and the newest 100 begin at 1200.
  for (let i = 1000; i < 1300; i += 1) live.set(`${lines}/${i}-1`, i);
  expect(Object.values(Object(live.read(lines)))).toEqual(
    Array.from({ length: 100 }, (_, i) => 1200 + i),
  );
  world.clock.stop();
});

it('follows no room that has ended, and forgets it after a while', () => {
  const { clock, streams, live, stream, room } = openRoom();
  streams.end(stream);
  // Written after the end, so it must not reach the stream any more: showsVideo stays false.
  live.set(`${room}/video_streaming_info`, { enabled: true });
  expect([stream.showsVideo, live.read(`${room}/host_left`)]).toEqual([false, true]);
  // Exactly the ten minutes of farewell, after which the whole node is removed, host_left
  // included.
  clock.move(600_000);
  expect(live.read(room)).toBe(null);
  clock.stop();
});

it('knows nothing any more of listeners who have left', () => {
  const { clock, members, streams, live, stream, room } = openRoom();
  live.set(`${room}/online_state/online`, true);
  const [gone, back] = [members.add({}), members.add({})];
  for (const guest of [gone, back]) {
    // join returns the visit, which leave needs to know which stay is over.
    const visit = streams.join(stream, guest);
    live.set(`${room}/on_air/${guest.id}`, { type: 'cancel' });
    live.set(`${room}/concurent_user_id/${guest.id}`, { status: 'on' });
    streams.leave(stream, guest, visit);
  }
  // Back again before the absence has run out, so the check made after the wait finds this guest
  // listening and keeps the record.
  streams.join(stream, back);
  // Long enough for the wait after both departures. The seats were cleared at once on leaving, so
  // even the guest who came back has none.
  clock.move(180_000);
  expect([live.read(`${room}/on_air`), live.read(`${room}/concurent_user_id`)]).toEqual([
    null,
    { [String(back.id)]: { status: 'on' } },
  ]);
  clock.stop();
});
