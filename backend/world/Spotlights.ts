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
  private readonly latest = new WeakMap<Member, Run>();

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
  of = (member: Member): Run | undefined => this.latest.get(member);

  running = (member: Member): Run | undefined => {
    const run = this.latest.get(member);
    return run && run.until > this.clock.now() ? run : undefined;
  };

  /** Spends the minutes that the member has in hand. They are added to a time that still runs. */
  light(member: Member): void {
    const ms = member.boost_minutes * MINUTE;
    if (ms <= 0) return;
    member.boost_minutes = 0;
    const now = this.clock.now();
    const run = this.running(member) ?? {
      begin: now,
      until: now,
      visitors: new Set(),
      messages: 0,
      calls: 0,
      isRead: false,
    };
    run.until += ms;
    this.latest.set(member, run);
    this.events.emit('spotlight', { member, isOn: true });
    this.clock.after(run.until - now, () => {
      if (!this.running(member)) this.events.emit('spotlight', { member, isOn: false });
    });
  }
}
