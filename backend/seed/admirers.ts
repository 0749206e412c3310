import { likePick } from '../world/likePick';
import { suggested } from '../world/suggested';
import type { World } from '../world/World';

/** The day by which admirers are drawn. It is none, so that each new world has the same ones. */
const NEVER = 0;

/** Somebody has liked each member already, and with two of them it is mutual. */
export function gatherAdmirers(world: World): void {
  for (const member of world.members.all.filter(({ email, name }) => email && name)) {
    const admirers = suggested(world, member, NEVER).slice(-7);
    for (const admirer of admirers) likePick(world, admirer, member);
    for (const match of admirers.slice(0, 2)) likePick(world, member, match);
  }
}
