import type { Member } from './Member';
import { fits, visibleTo } from './meeting';
import type { World } from './World';

/** A random place, another one each day. */
const placeOn = (day: number, { id }: Member) => Math.imul(id ^ day, 2_654_435_761) >>> 0;

/** Whom the member might like: the same ones all day, and others tomorrow. */
export function suggested(world: World, me: Member, day = world.days.today(me).name): Member[] {
  return visibleTo(world, me)
    .filter((member) => member.profile_picture && !member.is_angel && fits(world, member, me))
    .sort((a, b) => placeOn(day, a) - placeOn(day, b));
}
