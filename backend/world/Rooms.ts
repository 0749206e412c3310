import type { EntryKind } from '@/models/entryKinds';
import type { Call } from './Calls';
import type { Clock } from './Clock';
import type { Member, Picture } from './Member';
import type { Present } from './presents';
import { notThere } from './refusals';
import type { Stream } from './Streams';
import type { WorldEmitter } from './WorldEvents';

/** One line of a conversation. */
export interface Entry {
  readonly id: number;
  readonly kind: EntryKind;
  readonly from: Member;
  readonly at: number;
  /** The idempotency key under which it was sent. Its sender's devices know the entry by it. */
  readonly key?: string;
  readonly message?: string;
  readonly audio?: string;
  readonly audio_duration?: number;
  readonly picture?: Picture;
  readonly gift?: { id: number; name: string; image: string; coin: number; pack_type: string };
  readonly present?: Pick<Present, 'id' | 'title' | 'coin'> & { image: string };
  /** In a clan, for whom a present is. */
  readonly to?: Member;
  /** The live room that the other is called into. */
  readonly stream?: Stream;
  readonly call?: Call;
  readonly price?: number;
  readonly activity_amount?: number;
}

/**
 * Friends talk in a normal room, a host and a guest in a professional one.
 * A studio is a host's own room, from which a live room starts.
 */
export type RoomKind = 'normal' | 'professional' | 'clan' | 'random_text' | 'studio';

export interface Room {
  readonly id: number;
  kind: RoomKind;
  /** When it was opened. */
  readonly since: number;
  members: Member[];
  entries: Entry[];
  /** The newest entry that each member has read. */
  readonly read: Map<Member, number>;
  /** Members who want no notices from this room. */
  readonly muted: Set<Member>;
  /** The paid host of a professional room. */
  host?: Member;
  /** When a random-text room closes, unless both liked each other. */
  endsAt?: number;
  /** Who wants to become friends with the other. */
  readonly decisions: Map<Member, boolean>;
  /** What the live room of a studio is about. */
  topic?: string;
}

/** A random text chat that both liked goes on among those of friends. */
export const isOfFriends = ({ kind, endsAt }: Room): boolean =>
  kind === 'normal' || (kind === 'random_text' && !endsAt);
/** In it two strangers write to each other, who learn who the other is only when both want to. */
export const isAnonymous = ({ kind, endsAt }: Room): boolean =>
  kind === 'random_text' && endsAt !== undefined;
export const isOfOthers = ({ kind }: Room): boolean => kind === 'professional' || kind === 'clan';

/** Answered and declined calls count as read. */
const isTaken = (call?: Call) => Boolean(call?.answeredAt) || call?.ending === 'decline';

/** Friends pay nothing, even if one of them is a host. */
function endPaying(room: Room): void {
  if (room.kind === 'professional') Object.assign(room, { kind: 'normal', host: undefined });
}

/** All conversations: friends, paid chats, clans and the random text chat share one row of ids. */
export class Rooms {
  readonly all: Room[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
  ) {}

  create(
    kind: RoomKind,
    members: Member[],
    more: Partial<Pick<Room, 'host' | 'endsAt' | 'topic'>> = {},
  ): Room {
    const room: Room = {
      id: this.nextId(),
      kind,
      since: this.clock.now(),
      members,
      entries: [],
      read: new Map(),
      muted: new Set(),
      decisions: new Map(),
      ...more,
    };
    this.all.push(room);
    return room;
  }

  /** The room of two members, friends first. */
  between = (one: Member, other: Member): Room | undefined =>
    [isOfFriends, ({ kind }: Room) => kind === 'professional']
      .map((isSo) =>
        this.all.find(
          (room) => isSo(room) && room.members.includes(one) && room.members.includes(other),
        ),
      )
      .find(Boolean);

  areFriends(one: Member, other: Member): boolean {
    const room = this.between(one, other);
    return room !== undefined && isOfFriends(room);
  }

  befriend(one: Member, other: Member): Room {
    const room = this.between(one, other) ?? this.create('normal', [one, other]);
    endPaying(room);
    return room;
  }

  /** Two members who both want to become friends; one refusal settles it as well. */
  decide(room: Room, member: Member, yes: boolean): void {
    room.decisions.set(member, yes);
    const success = room.members.every((other) => room.decisions.get(other));
    if (!success && yes) return;
    room.decisions.clear();
    this.events.emit('befriended', {
      room: success ? this.keep(room, member) : room,
      by: member,
      success,
    });
  }

  /** New friends go on in this room, unless they have met elsewhere since it was opened. */
  private keep(room: Room, by: Member): Room {
    const [one = by, other = by] = room.members;
    const known = this.between(one, other) ?? room;
    endPaying(known);
    if (known === room && room.kind === 'random_text') {
      room.endsAt = undefined;
      // Strangers have the conversation open all the time.
      for (const member of room.members) this.markRead(room, member);
      this.write(room, by, 'matched');
    }
    return known;
  }

  /** The member has left. With them goes all that was said between two, and their own words in clans. */
  forget(member: Member): void {
    for (const room of this.all) {
      if (room.kind === 'clan') room.entries = room.entries.filter(({ from }) => from !== member);
      else if (room.members.includes(member)) room.entries = [];
    }
  }

  /** The room, if the member may see it. */
  of(member: Member, id: unknown): Room {
    const room = this.all.find((candidate) => candidate.id === Number(id));
    if (!room?.members.includes(member)) throw notThere();
    return room;
  }

  /** That somebody writes doesn't say that they have read: what had to wait is sent while they are away. */
  write(
    room: Room,
    from: Member,
    kind: EntryKind,
    content: Partial<Entry> = {},
    device?: string,
  ): Entry {
    const entry: Entry = { id: this.nextId(), at: this.clock.now(), ...content, kind, from };
    room.entries.push(entry);
    if (!entry.call) this.events.emit('entry', { room, entry, device });
    return entry;
  }

  markRead(room: Room, by: Member): void {
    room.read.set(by, room.entries.at(-1)?.id ?? 0);
    this.events.emit('read', { room, by });
  }

  /** Opening an empty conversation counts as reading it. */
  look(room: Room, by: Member): void {
    if (room.entries.length === 0) room.read.set(by, 0);
  }

  /** How much of it the member has not read. A friend who is new to them has no number, and is unread all the same. */
  unread(
    room: Room,
    member: Member,
    maySee: (entry: Entry) => boolean = () => true,
  ): number | undefined {
    const { entries, read } = room;
    if (isOfFriends(room) && !read.has(member) && !entries.some(maySee)) return undefined;
    const last = read.get(member) ?? 0;
    return entries.filter(
      (entry) => entry.id > last && entry.from !== member && !isTaken(entry.call) && maySee(entry),
    ).length;
  }
}
