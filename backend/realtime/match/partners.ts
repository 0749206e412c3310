import type { Member } from '../../world/Member';
import { fits, mayMatch, mayMeet, visibleTo } from '../../world/meeting';
import type { World } from '../../world/World';

const suits = (world: World, one: Member, { orientation, favor_age_min, favor_age_max }: Member) =>
  fits(world, one, { orientation, favor_age_min, favor_age_max, favor_languages: [] });

/** The first waiting member who is a match. */
export const partnerAmong = (
  waiting: readonly Member[],
  world: World,
  member: Member,
): Member | undefined =>
  // Everybody who waits is checked, so the slowest check comes last.
  waiting.find(
    (other) =>
      suits(world, other, member) &&
      suits(world, member, other) &&
      mayMeet(world, member, other) &&
      mayMatch(world, member, other),
  );

/** The resident who comes when nobody waits: of the same language, and met least often. */
export function residentFor(world: World, member: Member): Member | undefined {
  const met = (other: Member) =>
    world.mates.all.filter(({ members }) => members.includes(member) && members.includes(other))
      .length;
  const isNative = ({ languages: [tongue = 0] }: Member) =>
    Number(member.languages.includes(tongue));
  return visibleTo(world, member)
    .filter(
      (other) =>
        world.residents.has(other) && suits(world, other, member) && mayMatch(world, member, other),
    )
    .sort((a, b) => isNative(b) - isNative(a) || met(a) - met(b))[0];
}
