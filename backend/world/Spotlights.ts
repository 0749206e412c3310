import { MINUTE } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import type { WorldEmitter } from './WorldEvents';

/** One time in the spotlight, and whom it has brought. */
interface Run {
  readonly begin: number;
  until: number;
  readonly visitors: Set<Member>;
  messages: number;
  calls: number;
  /** The member has seen what it brought. */
  isRead: boolean;
}

/** For a while a member stands where everybody looks first. */
export class Spotlights {
  private readonly runs = new WeakMap<Member, Run[]>();

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
  ) {
    events.on('entry', ({ room, entry }) => {
      for (const member of room.members) {
        const run = member === entry.from ? undefined : this.running(member);
        if (run) run.messages += 1;
      }
    });
    events.on('call', ({ to, step }) => {
      const run = step === 'has_call' ? this.running(to) : undefined;
      if (run) run.calls += 1;
    });
    events.on('viewed', ({ by, member }) => this.running(member)?.visitors.add(by));
  }

  /** The last time, also when it is over. */
  of = (member: Member): Run | undefined => this.runs.get(member)?.at(-1);

  /** Whether the member stood there at that time. */
  wasOn = (member: Member, at: number): boolean =>
    (this.runs.get(member) ?? []).some(({ begin, until }) => begin <= at && at < until);

  running = (member: Member): Run | undefined => {
    const run = this.of(member);
    return run && run.until > this.clock.now() ? run : undefined;
  };

  /** Spends the minutes that the member has in hand. They are added to a time that still runs. */
  light(member: Member): void {
    const ms = member.boost_minutes * MINUTE;
    if (ms <= 0) return;
    member.boost_minutes = 0;
    const now = this.clock.now();
    const run = this.running(member) ?? this.begin(member, now);
    run.until += ms;
    this.events.emit('spotlight', { member, isOn: true });
    this.clock.after(run.until - now, () => {
      if (!this.running(member)) this.events.emit('spotlight', { member, isOn: false });
    });
  }

  private begin(member: Member, now: number): Run {
    const run = {
      begin: now,
      until: now,
      visitors: new Set<Member>(),
      messages: 0,
      calls: 0,
      isRead: false,
    };
    this.runs.set(member, [...(this.runs.get(member) ?? []), run]);
    return run;
  }
}
