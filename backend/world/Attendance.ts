import type { Clock } from './Clock';
import type { Member } from './Member';
import type { Stream, Streams } from './Streams';

/** Members back within this time have not been away. */
export const ABSENCE_MS = 180_000;

interface Presence {
  connections: number;
  /** Keeps the member from being counted out. */
  stay: () => void;
}

/**
 * Who is connected to a live room. A phone whose battery or network has gone does not say that its member leaves: the
 * service finds out by itself.
 */
export class Attendance {
  private readonly rooms = new WeakMap<Stream, Map<Member, Presence>>();

  constructor(
    private readonly clock: Clock,
    private readonly streams: Streams,
  ) {}

  has = (stream: Stream, member: Member): boolean => this.of(stream, member).connections > 0;

  /** Counts the member in, also after an absence, but soon out again unless a device connects. */
  expect(stream: Stream, member: Member): void {
    const presence = this.of(stream, member);
    presence.stay();
    this.streams.resume(stream, member);
    if (presence.connections === 0)
      presence.stay = this.clock.after(ABSENCE_MS, () => this.streams.suspend(stream, member));
  }

  /** A device of the member has connected to the room, until the result is called. */
  connect(stream: Stream, member: Member): () => void {
    const presence = this.of(stream, member);
    presence.connections += 1;
    this.expect(stream, member);
    let isOver = false;
    return () => {
      if (isOver) return;
      isOver = true;
      presence.connections -= 1;
      this.expect(stream, member);
    };
  }

  private of(stream: Stream, member: Member): Presence {
    const room = this.rooms.get(stream) ?? new Map<Member, Presence>();
    const presence = room.get(member) ?? { connections: 0, stay: () => {} };
    this.rooms.set(stream, room.set(member, presence));
    return presence;
  }
}
