/** @jest-environment node */
import { MemberRecord } from '@/models/user/MemberRecord';
import { populate } from '../seed/populate';
import type { Member } from '../world/Member';
import { World } from '../world/World';
import { memberRecord, ownRecord } from './member';

/** Fields that this world keeps for itself, or tells by routes of their own. */
const notes = [
  'badges',
  'boost_minutes',
  'country',
  'earlier_experience',
  'earlier_streams',
  'earlier_topups',
  'has_login_streak',
  'has_season',
  'likes_count',
  'offer',
  'speed_boosts',
] as const satisfies (keyof Member)[];

// Compares the top-level keys of both kinds of record with the keys that MemberRecord maps; nested
// objects are not looked into. Keys that are spread in on a condition count only if some populated
// member meets it.
it('names everything about a member as the app reads it, which takes a mistyped key for an unset one', () => {
  const world = new World('http://localhost');
  populate(world);
  const read = new Set(Object.values(MemberRecord.mapping).map(({ key }) => key));
  const sent = world.members.all.flatMap((member) =>
    [ownRecord(world, member), memberRecord(world, member, member)].flatMap(Object.keys),
  );
  const unread = new Set(sent.filter((key) => !read.has(key)));
  // The match is exact and sorted: a new unread key fails until it stands in the list above, in
  // alphabetical place.
  expect([...unread].sort()).toEqual(notes);
  world.clock.stop();
});
