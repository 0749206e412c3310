/*
 * Extends a member's record with details for the profile, counts of views and calls, and the
 * current knight.
 */
import { DAY } from '@/core/time/units';
import type { Member } from '../world/Member';
import { maySee } from '../world/meeting';
import type { World } from '../world/World';
import { memberRecord } from './member';

const shown = [
  'official',
  'authentication_status',
  'streamer_source',
  'school_info',
  'is_school_account',
  'live_campaign_tags',
] as const satisfies (keyof Member)[];

/** Residents were here before this world began. */
const VIEWS_A_DAY = 34;
const CALLS_A_DAY = 3;

/** A member as their profile shows them: everything that lists say, and much that they don't. */
export function profileRecord(world: World, viewer: Member, member: Member) {
  const knight = world.knights.current(member)?.knight;
  // Only whole days count: a resident created ten and a half days ago starts with 340 views and 30
  // calls, to which the recorded ones are added. Others start from zero.
  const days = world.residents.has(member)
    ? Math.floor((world.clock.now() - Date.parse(member.created_at)) / DAY)
    : 0;
  // A knight whom the viewer may not see is sent as an empty object, just like none.
  return {
    ...memberRecord(world, viewer, member),
    ...Object.fromEntries(shown.map((key) => [key, member[key]])),
    viewed_count: days * VIEWS_A_DAY + world.relations.to('view', member).length,
    call_count:
      days * CALLS_A_DAY + world.calls.all.filter(({ callee }) => callee === member).length,
    current_knight:
      knight && maySee(world, viewer, knight) ? memberRecord(world, viewer, knight) : {},
  };
}
