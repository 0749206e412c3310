import { SECOND } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';

/** So much a member may do at once of which everybody in a live room hears, and then so much a second. */
const AT_ONCE = 100;
const A_SECOND = 50;

/** Holds back devices that are faster than any app: those of the others would stand still over their news. */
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
