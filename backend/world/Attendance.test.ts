/** @jest-environment node */
import { SECOND } from '@/core/time/units';
import { Database } from '../realtime/database/Database';
import { keepLiveRooms } from '../realtime/live/keepLiveRooms';
import { World } from './World';

it('counts out members who have disappeared, but not after a short gap', () => {
  const world = new World('http://localhost');
  const { attendance, clock, members, streams } = world;
  const live = new Database(clock.now);
  keepLiveRooms(world, live);
  const stream = streams.open(members.add({}), 'Tonight');
  const guest = members.add({});
  const room = `radio_room/${stream.id}`;
  const visit = streams.join(stream, guest);
  live.update({
    [`${room}/online_state/online`]: true,
    [`${room}/on_air/${guest.id}`]: { type: 'on_mic' },
  });
  stream.speakers.add(guest);
  // How many are in the room, what the guest does on air, and whether they may speak: the first
  // two as devices read them, the last from the world itself.
  const seen = () => [
    live.read(`${room}/concurent_users`),
    live.read(`${room}/on_air/${guest.id}/type`),
    stream.speakers.has(guest),
  ];

  // Two devices, of which one stays, and then a short gap.
  const [first, second] = [1, 2].map(() => attendance.connect(stream, guest));
  // One connection is left, so no countdown starts, and 500 seconds change nothing.
  first?.();
  clock.move(500 * SECOND);
  // Now none is left, and the 180 seconds of ABSENCE_MS begin.
  second?.();
  clock.move(170 * SECOND);
  // Ten seconds before the end this stops the countdown; leaving again starts a whole new one, so
  // the two gaps of 170 seconds don't add up.
  const leave = attendance.connect(stream, guest);
  clock.move(170 * SECOND);
  leave();
  clock.move(170 * SECOND);
  expect(seen()).toEqual([2, 'on_mic', true]);

  // 170 and 10 make the full 180 seconds since the last device left.
  clock.move(10 * SECOND);
  expect(seen()).toEqual([1, null, false]);

  // Who comes back listens on, until they say that they leave.
  attendance.connect(stream, guest);
  // The visit is resumed, but the place on the microphone is not given back.
  expect(seen()).toEqual([2, null, false]);
  streams.leave(stream, guest, visit);
  expect(seen()).toEqual([1, null, false]);
  clock.stop();
});

// The second word of each row picks the step below, the first only names the test.
it.each([
  ['leaves after all', 'leave'],
  ['is blocked by the host', 'block'],
  ['has gone to another room', 'move'],
])('opens no visit again of a member who %s', (_, step) => {
  const { attendance, clock, events, members, streams } = new World('http://localhost');
  const [stream, other] = [1, 2].map(() => streams.open(members.add({}), 'Tonight'));
  if (!stream || !other) throw new Error('Nobody is on air');
  const guest = members.add({});
  const visit = streams.join(stream, guest);
  // Without a device this starts the countdown, and the move below runs it to its end, so the
  // visit is suspended before the step is taken.
  attendance.expect(stream, guest);
  clock.move(180 * SECOND);
  if (step === 'leave') streams.leave(stream, guest, visit);
  if (step === 'block') events.emit('blocked', { by: stream.host, member: guest });
  if (step === 'move') streams.endOtherVisits(guest, streams.join(other, guest));
  // Connecting asks the streams to resume the visit, which each of the steps must have ruled out.
  attendance.connect(stream, guest);
  expect(stream.audience.size).toBe(0);
  clock.stop();
});
