import type { Socket } from 'socket.io';
import type { Mate } from '../../world/Mates';
import type { Member } from '../../world/Member';
import type { World } from '../../world/World';
import { type Connections, deviceOf } from '../Connections';

/** How long a partner waits for a device that has lost its connection. */
const SILENCE_MS = 30_000;

/** Members whom a match has brought together. Whoever goes without hanging up leaves nobody talking to an empty line. */
export class MatchTalks {
  /** The latest match of each member, and the device that has taken it up. */
  private readonly latest = new Map<Member, { mate: Mate; device: string }>();
  /** The voice channels that were left: new friends go on in another one. */
  private readonly over = new Set<string>();

  constructor(
    private readonly world: World,
    private readonly connections: Connections,
  ) {}

  begin(member: Member, mate: Mate, device: string): void {
    this.latest.set(member, { mate, device });
  }

  isOver = ({ roomname }: Mate): boolean => this.over.has(roomname);

  end(mate: Mate, by: Member): void {
    if (this.isOver(mate)) return;
    this.over.add(mate.roomname);
    this.connections.deliver(this.world.mates.other(mate, by), 'hangup', { id: mate.id });
  }

  /** Whether the partner has gone. */
  isLeft(mate: Mate, member: Member): boolean {
    const partner = this.world.mates.other(mate, member);
    const isHere = this.world.residents.has(partner) || this.connections.has(partner);
    return this.isOver(mate) || !isHere;
  }

  /** The device has lost its connection. */
  lose(member: Member, socket: Socket): void {
    this.world.clock.after(SILENCE_MS, () => {
      if (this.connections.windows(member, deviceOf(socket)) === 0) this.vanish(member, socket);
    });
  }

  /** The app has begun anew: whatever it was in is over. */
  start(member: Member, socket: Socket): void {
    if (this.connections.windows(member, deviceOf(socket)) === 1) this.vanish(member, socket);
  }

  private vanish(member: Member, socket: Socket): void {
    const talk = this.latest.get(member);
    if (talk?.device !== deviceOf(socket)) return;
    this.latest.delete(member);
    if (this.isOver(talk.mate)) return;
    this.end(talk.mate, member);
    this.connections.deliver(member, 'hangup', { id: talk.mate.id });
  }
}
