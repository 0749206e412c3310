/** @jest-environment node */
import { DAY } from '@/core/time/units';
import { accomplish, missionsFor, rememberVisit } from '../../world/missions';
import { startService } from '../startService';
import { speakerIn } from './speaker';

it('lets the Mystery Egg hatch after fourteen evenings, with three badges to wear', async () => {
  const { world, databases, stop } = await startService();
  const { clock, members, streams } = world;
  const joined_at = clock.now();
  const ann = members.add({ name: 'Ann', joined_at, favor_languages: [10], language: 'ko' });
  const owned = () =>
    Object.values<{ text: string; url: string }>(
      Object(databases.live.read(`radio_rewards/kr/${ann.id}/user_badge`)),
    );
  // The list must still be empty at the start of the fourteenth evening, so nothing may arrive
  // after thirteen visits.
  for (let evening = 1; evening <= 14; evening += 1) {
    expect(owned()).toEqual([]);
    rememberVisit(world, ann);
    expect(accomplish(world, ann, 'stream_room_login')).toBe(true);
    // A day passes after each visit, so that the same mission can be accomplished again on the
    // next evening.
    clock.move(DAY);
  }
  // The titles are Korean because they are read from the kr list. All three arrive together.
  expect(owned().map(({ text }) => text)).toEqual(['알 지킴이', '첫 삐약', '병아리 부모']);
  const stream = streams.open(members.add({ name: 'Bob' }), 'A room');
  // Ann chooses to wear everything she owns, and all three must come through to her entry as a
  // speaker.
  const user_badges = owned().map(({ url }) => url);
  expect(speakerIn(world, databases.live, stream, ann, { user_badges })).toMatchObject({
    user_badges,
  });
  expect(missionsFor(world, ann)).toHaveLength(1);
  stop();
});
