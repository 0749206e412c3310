/** @jest-environment node */
import { CHINESE, ENGLISH } from '@/core/session/regions';
import { DAY, SECOND } from '@/core/time/units';
import { World } from '../world/World';
import { campaigns } from './campaigns';

// 22:00 UTC on Sunday is six on Monday in a zone eight hours ahead. One second before the told end
// the same end is given; at that very second it is already the next one, seven days later.
it('lets the event go on until the end that it tells, on Monday at six in the room’s region', () => {
  const world = new World('http://localhost');
  const { clock, members } = world;
  const me = members.add();
  const end = (region = CHINESE) =>
    Date.parse(campaigns(world, me, region)[0]?.duration.end_at ?? '');
  const told = end();
  expect(new Date(told).toUTCString()).toMatch(/^Sun.* 22:00:00/);
  expect(end(ENGLISH)).not.toBe(told);
  clock.move(told - SECOND - clock.now());
  expect(end()).toBe(told);
  clock.move(SECOND);
  expect(end()).toBe(told + 7 * DAY);
  clock.stop();
});
