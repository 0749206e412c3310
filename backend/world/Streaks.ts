import type { Clock } from './Clock';
import type { Member } from './Member';

const DAY = 24 * 3_600_000;

/** How many days in a row members have come, to the app or to its live rooms. */
export class Streaks {
  private readonly kept = new Map<string, { day: number; date: string }>();

  constructor(private readonly clock: Clock) {}

  private dateOf = (at: number) => this.clock.text(at).slice(0, 10);

  /** Which day in a row today is, and whether the member has been there. */
  today(member: Member, place: string): { day: number; isDone: boolean } {
    const { day = 0, date } = this.kept.get(`${member.id} ${place}`) ?? {};
    const now = this.clock.now();
    if (date === this.dateOf(now)) return { day, isDone: true };
    return { day: date === this.dateOf(now - DAY) ? day + 1 : 1, isDone: false };
  }

  /** Counts the member's first visit of the day. False for all others. */
  come(member: Member, place: string): boolean {
    const { day, isDone } = this.today(member, place);
    const date = this.dateOf(this.clock.now());
    if (!isDone) this.kept.set(`${member.id} ${place}`, { day, date });
    return !isDone;
  }
}
