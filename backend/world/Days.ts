import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import { beginOf } from './spans';
import { wallClock, zoneOf } from './zones';

interface Day {
  /** Each day's is one more than that of the day before. */
  readonly name: number;
  readonly since: number;
  readonly until: number;
  /** When the day before began. */
  readonly before: number;
}

/** After so long in another country a member lives there. */
const SETTLED_MS = 7 * DAY;

/**
 * The days of members, for all that happens once a day. They begin at midnight where the member lives. A day that has
 * begun ends when the app was told, wherever its member goes, and no date comes twice: travels bring nobody more days.
 */
export class Days {
  private readonly begun = new WeakMap<Member, Day>();
  /** The countries of those who have moved. */
  private readonly homes = new WeakMap<Member, string>();
  private readonly stays = new WeakMap<Member, { country: string; since: number }>();

  constructor(private readonly clock: Clock) {}

  /** Where the member's app says that it is. */
  hear(member: Member, country: string): void {
    const stay = this.stays.get(member);
    const now = this.clock.now();
    if (country === (this.homes.get(member) ?? member.country)) this.stays.delete(member);
    else if (stay?.country !== country) this.stays.set(member, { country, since: now });
    else if (now - stay.since >= SETTLED_MS) this.homes.set(member, country);
  }

  zoneOf = (member: Member): string =>
    zoneOf({ country: this.homes.get(member) ?? member.country });

  today(member: Member): Day {
    const now = this.clock.now();
    const last = this.begun.get(member);
    if (last && now < last.until) return last;
    const zone = this.zoneOf(member);
    const date = Math.floor(wallClock(now, zone) / DAY);
    const name = Math.max(date, last ? last.name + 1 : date);
    const day: Day = {
      name,
      since: Math.max(beginOf.day(now, 0, zone), last?.until ?? 0),
      until: beginOf.day(now, name - date + 1, zone),
      before: last?.name === name - 1 ? last.since : beginOf.day(now, -1, zone),
    };
    this.begun.set(member, day);
    return day;
  }

  /** When the next one begins, as the app reads times. */
  tomorrow = (member: Member): string => this.clock.text(this.today(member).until);
}
