import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';

/** How many days in a row members have come, to the app or to its live rooms. */
export class Streaks {
  private readonly kept = new Map<string, { day: number; date: string }>();

  constructor(private readonly clock: Clock) {}

  /** Which day in a row today is, and whether the member has been there. */
  today(member: Member, place: string): { day: number; isDone: boolean } {
    const { day = 0, date } = this.kept.get(`${member.id} ${place}`) ?? {};
    const now = this.clock.now();
    if (date === this.clock.day()) return { day, isDone: true };
    return { day: date === this.clock.day(now - DAY) ? day + 1 : 1, isDone: false };
  }

  /** Counts the member's first visit of the day. False for all others. */
  come(member: Member, place: string): boolean {
    const { day, isDone } = this.today(member, place);
    const date = this.clock.day();
    if (!isDone) this.kept.set(`${member.id} ${place}`, { day, date });
    return !isDone;
  }
}
