import { MINUTE } from '@/core/time/units';
import type { Clock } from './Clock';
import { type Envelope, giveBack } from './envelopes';
import type { Member } from './Member';
import { notThere, roomEnded } from './refusals';
import type { WorldEmitter } from './WorldEvents';

/** Something paid for in a live room, which the member's device may show to everybody there, once. */
interface Paid {
  readonly by: Member;
  readonly type: 'gift' | 'BulletComment' | 'monster';
  /** Its content for everybody there. */
  readonly content: object;
  /** The stamp of the message that has shown it. */
  shownBy?: string;
}

/** A live room on air. Its id is the room history id of the app. */
export interface Stream {
  readonly id: number;
  readonly host: Member;
  readonly roomname: string;
  title: string;
  readonly startedAt: number;
  /** By the id of the visit. */
  readonly audience: Map<number, Member>;
  /** The visits of those who have gone without a word, and may come back. */
  readonly away: Map<number, Member>;
  /** Everybody who was let in, also those who have left by now. */
  readonly visitors: Set<Member>;
  /** Listeners whom the host gave a microphone. */
  readonly speakers: Set<Member>;
  /** Listeners who have asked for one. */
  readonly handsUp: Set<Member>;
  readonly envelopes: Envelope[];
  /** By the id that the answer to the payment has named. */
  readonly paid: Map<number, Paid>;
  /** What is to be done when it ends. */
  readonly ends: (() => void)[];
  /** The most viewers at one time. */
  peak: number;
  /** The host's camera is seen there. */
  showsVideo?: boolean;
  /** Where an administrator wants it in everybody's list, for a while. */
  rank?: { readonly place: number; readonly until: number };
  endedAt?: number;
}

/** Nobody comes into a room that has ended, not even its host. */
export function refuseEnded({ endedAt }: Stream): void {
  if (endedAt) throw roomEnded();
}

/** Whether the member listens there now. */
export const isListening = ({ audience }: Stream, member: Member): boolean =>
  [...audience.values()].includes(member);

const visitsOf = ({ audience, away }: Stream, member: Member): number[] =>
  [...audience, ...away].flatMap(([id, one]) => (one === member ? [id] : []));

/** Whether the member was let in at all, also when they have left by now. */
export const isKnownIn = ({ host, visitors }: Stream, member: Member): boolean =>
  member === host || member.is_admin || visitors.has(member);

/** How many are there now, the host among them. */
export const viewersIn = ({ host, audience }: Stream): number =>
  new Set([host, ...audience.values()]).size;

/** How long a payment can be shown. The answer to it, or the message, may wait for a connection. */
const SHOWN_MS = 10 * MINUTE;

export class Streams {
  readonly all: Stream[] = [];
  private readonly current = new Set<Stream>();

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
  ) {
    events.on('blocked', ({ by, member }) => {
      this.putOut(by, member);
      this.putOut(member, by);
    });
  }

  private putOut(host: Member, listener: Member): void {
    const stream = this.of(host);
    if (!stream) return;
    for (const id of visitsOf(stream, listener)) this.leave(stream, listener, id);
    stream.visitors.delete(listener);
  }

  /** The member has left: their room ends, and in others their place is free. */
  forget(member: Member): void {
    const own = this.of(member);
    if (own) this.end(own);
    for (const { host } of this.onAir) this.putOut(host, member);
    for (const stream of this.all) if (stream.host === member) stream.title = '';
  }

  get onAir(): Stream[] {
    return [...this.current];
  }

  of = (host: Member): Stream | undefined => this.onAir.find((stream) => stream.host === host);

  withId(id: unknown): Stream {
    const stream = this.all.find((candidate) => candidate.id === Number(id));
    if (!stream) throw notThere();
    return stream;
  }

  /** Does something with every room on air, and with each that opens from now on. */
  each(begin: (stream: Stream) => void): void {
    this.onAir.forEach(begin);
    this.events.on('stream', ({ stream, onAir }) => onAir && begin(stream));
  }

  open(host: Member, title: string): Stream {
    const open = this.of(host);
    if (open) this.end(open);
    const stream = this.add(host, title, this.clock.now());
    this.current.add(stream);
    this.events.emit('stream', { stream, onAir: true });
    return stream;
  }

  /** A live room of an earlier evening. */
  remember(host: Member, startedAt: number, endedAt: number): void {
    this.add(host, '', startedAt).endedAt = endedAt;
  }

  private add(host: Member, title: string, startedAt: number): Stream {
    const id = this.nextId();
    const stream: Stream = {
      id,
      host,
      title,
      roomname: `live-${id}`,
      startedAt,
      audience: new Map(),
      away: new Map(),
      visitors: new Set(),
      speakers: new Set(),
      handsUp: new Set(),
      envelopes: [],
      paid: new Map(),
      ends: [],
      peak: 0,
    };
    this.all.push(stream);
    return stream;
  }

  end(stream: Stream): void {
    if (stream.endedAt) return;
    stream.endedAt = this.clock.now();
    this.current.delete(stream);
    for (const envelope of stream.envelopes) giveBack(envelope, this.events);
    this.events.emit('stream', { stream, onAir: false });
    for (const end of stream.ends.splice(0)) end();
  }

  join(stream: Stream, member: Member): number {
    refuseEnded(stream);
    const listenId = this.nextId();
    stream.audience.set(listenId, member);
    stream.visitors.add(member);
    this.count(stream);
    return listenId;
  }

  private count(stream: Stream): void {
    stream.peak = Math.max(stream.peak, viewersIn(stream));
    this.events.emit('audience', { stream });
  }

  /** Ends visits that a killed app has left open. The rival's room is visited together with this one. */
  endOtherVisits(member: Member, listenId: number, rival?: Stream): void {
    for (const stream of this.onAir.filter((one) => one !== rival))
      for (const id of visitsOf(stream, member))
        if (id !== listenId) this.leave(stream, member, id);
  }

  /** Counts out a member who has gone without a word. */
  suspend(stream: Stream, member: Member): void {
    for (const id of visitsOf(stream, member)) {
      this.leave(stream, member, id);
      stream.away.set(id, member);
    }
  }

  /** The member is back, and listens on. */
  resume(stream: Stream, member: Member): void {
    const visits = [...stream.away].filter(([, one]) => one === member);
    if (visits.length === 0 || stream.endedAt) return;
    for (const [id] of visits) {
      stream.away.delete(id);
      stream.audience.set(id, member);
    }
    this.count(stream);
  }

  /** The member's last visit takes the microphone with it. */
  leave(stream: Stream, member: Member, listenId: number): void {
    if (stream.away.get(listenId) === member) stream.away.delete(listenId);
    if (stream.audience.get(listenId) !== member) return;
    stream.audience.delete(listenId);
    if (!isListening(stream, member)) this.standDown(stream, member);
  }

  /** Frees a guest's microphone for others, also when they listen on by another device. */
  standDown(stream: Stream, member: Member): void {
    stream.speakers.delete(member);
    stream.handsUp.delete(member);
    this.events.emit('audience', { stream, leaver: member });
  }

  /** Keeps what was paid for. Answers its id, by which the member's device can show it. */
  recordPayment(stream: Stream, paid: Paid): number {
    const id = this.nextId();
    stream.paid.set(id, paid);
    this.clock.after(SHOWN_MS, () => stream.paid.delete(id));
    return id;
  }

  /**
   * What the member shows with this message, as it was paid for. Nothing when it was not, or another message has shown
   * it. The same one may come by several channels.
   */
  showPayment(stream: Stream, by: Member, message: Readonly<Record<string, unknown>>) {
    const paid = stream.paid.get(Number(message.payment));
    if (paid?.by !== by || paid.type !== message.type) return undefined;
    const stamp = String(message.messageUUID);
    paid.shownBy ??= stamp;
    return paid.shownBy === stamp ? paid.content : undefined;
  }
}
