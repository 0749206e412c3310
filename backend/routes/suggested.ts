import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { fits, visibleTo } from './findMembers';

/** Everybody's place in the line of a day. */
const placeOn = (day: number, { id }: Member) => Math.imul(id ^ day, 2_654_435_761) >>> 0;

/** Whom the member might like: the same ones all day, and others tomorrow. */
export function suggested(world: World, me: Member): Member[] {
  const day = Number(world.today().replaceAll('-', ''));
  return visibleTo(world, me)
    .filter((member) => member.profile_picture && !member.is_angel && fits(world, member, me))
    .sort((a, b) => placeOn(day, a) - placeOn(day, b));
}
