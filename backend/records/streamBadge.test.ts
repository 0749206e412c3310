/** @jest-environment node */
import { DAY } from '@/core/time/units';
import { beginOf } from '../world/spans';
import { World } from '../world/World';
import { memberRecord } from './member';

/** On the next Monday, with the days on air counted from three weeks before. */
it.each<[string, number[], object]>([
  ['who has just begun', [], { current_level: 0, continuous_days: 1 }],
  ['of four days a week', [14, 15, 16, 17], { current_level: 0 }],
  ['of five, some of them with two streams', [14, 14, 15, 16, 17, 18], { current_level: 1 }],
  ['of two such weeks', [7, 8, 9, 10, 11, 15, 16, 17, 18, 19], { current_level: 2 }],
  ['who has been away between them', [0, 1, 2, 3, 4, 14, 15, 16, 17, 18], { current_level: 1 }],
])('shows everybody the badge of a host %s', (_, days, badge) => {
  const world = new World('http://localhost');
  const { clock } = world;
  // Next week's Monday, so the three weeks counted back from it all lie before the day on which
  // the badge is read.
  const monday = beginOf.week(clock.now()) + 7 * DAY;
  clock.move(monday + DAY / 2 - clock.now());
  const [host, guest] = [world.members.add({ country: 'TW' }), world.members.add()];
  for (const day of days) {
    // The half day puts each stream in the middle of its day: day 14 gives 14 - 20.5 = -6.5, the
    // Monday one week before.
    const at = monday + (day - 20.5) * DAY;
    world.streams.remember(host, at, at + 1);
  }
  // Today's stream makes one day this week, too few for a level, so the levels expected come from
  // the weeks before.
  world.streams.open(host, 'Again');
  const { continuous_stream_badge_info: shown } = Object(memberRecord(world, guest, host));
  expect(shown).toMatchObject(badge);
  clock.stop();
});
