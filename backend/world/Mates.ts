import type { Clock } from './Clock';
import type { Member } from './Member';
import type { Rooms } from './Rooms';
import { notThere } from './refusals';
import type { WorldEmitter } from './WorldEvents';

/** Two strangers whom the matching brought together, and what they decided about each other. */
export interface Mate {
  readonly id: number;
  readonly members: readonly [Member, Member];
  readonly at: number;
  readonly decisions: Map<Member, boolean>;
  /** Stickers given during the call. */
  readonly gifts: { from: Member; id: number }[];
  /** The voice channel; friends go on talking in a new one. */
  roomname: string;
}

export class Mates {
  readonly all: Mate[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly rooms: Rooms,
  ) {}

  create(one: Member, other: Member, at = this.clock.now()): Mate {
    const id = this.nextId();
    const roomname = `mate-${id}`;
    const mate: Mate = { id, members: [one, other], at, decisions: new Map(), gifts: [], roomname };
    this.all.push(mate);
    return mate;
  }

  of(member: Member, id: unknown): Mate {
    const mate = this.all.find((candidate) => candidate.id === Number(id));
    if (!mate?.members.includes(member)) throw notThere();
    return mate;
  }

  other = ({ members: [one, two] }: Mate, member: Member): Member => (one === member ? two : one);

  /** Whether both said yes; undefined while one has not decided. */
  success = ({ decisions, members }: Mate): boolean | undefined =>
    [...decisions.values()].includes(false)
      ? false
      : members.every((member) => decisions.get(member)) || undefined;

  decide(mate: Mate, member: Member, yes: boolean): void {
    if (this.success(mate) !== undefined) return;
    mate.decisions.set(member, yes);
    const success = this.success(mate);
    if (success === undefined) return;
    if (success) {
      this.rooms.befriend(...mate.members);
      mate.roomname = `friends-${mate.id}`;
    }
    this.events.emit('decided', { mate, by: member, success });
  }
}
