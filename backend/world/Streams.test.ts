/** @jest-environment node */
import { World } from './World';

it('counts a member once, and lets them keep the microphone of a room to which they come back', () => {
  const { clock, members, streams } = new World('http://localhost');
  const [first, second] = [1, 2].map(() => streams.open(members.add({}), 'Tonight'));
  if (!first || !second) throw new Error('Nobody is on air');
  const guest = members.add({});
  const come = (room: typeof first, rival?: typeof first) =>
    streams.endOtherVisits(guest, streams.join(room, guest), rival);
  come(first);
  first.speakers.add(guest);
  come(first);
  expect([first.audience.size, first.speakers.size]).toEqual([1, 1]);
  // The rival is skipped when other visits end, so the guest stays in both rooms.
  come(second, first);
  expect([first.audience.size, second.audience.size]).toEqual([1, 1]);
  // Without a rival the first room loses its last visit, and the microphone goes too.
  come(second);
  expect([first.audience.size, first.speakers.size, second.audience.size]).toEqual([0, 0, 1]);
  clock.stop();
});
