import { SECOND } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';

/** How many things a member may send to everybody in a live room at once, and then each second. */
const AT_ONCE = 100;
const A_SECOND = 50;

/** Holds back devices that are faster than any app: their news would overload those of the others. */
export class Pace {
  private readonly latest = new WeakMap<Member, { count: number; at: number }>();

  constructor(private readonly clock: Clock) {}

  /** Counts one more thing, unless the member is too fast. */
  keeps(member: Member): boolean {
    const now = this.clock.now();
    const { count, at } = this.latest.get(member) ?? { count: 0, at: now };
    const left = Math.max(0, count - ((now - at) / SECOND) * A_SECOND);
    if (left >= AT_ONCE) return false;
    this.latest.set(member, { count: left + 1, at: now });
    return true;
  }
}
