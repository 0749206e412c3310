import type { Clock } from './Clock';
import type { Days } from './Days';
import type { Member } from './Member';

/** How many days in a row members have come, to the app or to its live rooms. */
export class Streaks {
  private readonly kept = new Map<string, { day: number; at: number }>();

  constructor(
    private readonly clock: Clock,
    private readonly days: Days,
  ) {}

  /** Which day in a row today is, and whether the member has been there. */
  today(member: Member, place: string): { day: number; isDone: boolean } {
    const { day = 0, at = 0 } = this.kept.get(`${member.id} ${place}`) ?? {};
    const { since, before } = this.days.today(member);
    if (at >= since) return { day, isDone: true };
    return { day: at >= before ? day + 1 : 1, isDone: false };
  }

  /** Counts the member's first visit of the day. False for all others. */
  come(member: Member, place: string): boolean {
    const { day, isDone } = this.today(member, place);
    if (!isDone) this.kept.set(`${member.id} ${place}`, { day, at: this.clock.now() });
    return !isDone;
  }
}
