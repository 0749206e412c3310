import type { Socket } from 'socket.io';
import type { Mate } from '../../world/Mates';
import type { Member } from '../../world/Member';
import { mayMeet } from '../../world/meeting';
import type { World } from '../../world/World';
import { type Connections, deviceOf } from '../Connections';

/** How long a partner waits for a window that has lost its connection. */
const SILENCE_MS = 30_000;

interface Talk {
  readonly mate: Mate;
  /** The voice channel that the member has entered last: new friends go on in another one. */
  roomname: string;
  /** The connection of the one window that is in the match. Another one of the same device hears nobody. */
  socket: Socket;
}

/** Members whom a match has brought together. When one of them disappears, the service hangs up for both. */
export class MatchTalks {
  /** The latest match of each member. */
  private readonly latest = new Map<Member, Talk>();
  /** The voice channels that were left. */
  private readonly over = new Set<string>();

  constructor(
    private readonly world: World,
    private readonly connections: Connections,
  ) {
    world.events.on('blocked', ({ by, member }) => {
      if (this.latest.get(by)?.mate.members.includes(member)) this.vanish(by);
    });
    world.events.on('left', ({ member }) => this.vanish(member));
  }

  /** The member has taken up the match, or enters its voice channel. */
  begin(member: Member, mate: Mate, socket: Socket): void {
    if (this.isOver(mate)) return;
    // Ends the last match: its app may have been killed without having been missed yet.
    if (this.latest.get(member)?.mate !== mate) this.vanish(member);
    this.latest.set(member, { mate, roomname: mate.roomname, socket });
  }

  /** The window is still in the match, perhaps with a new connection. */
  hear(member: Member, mate: Mate, socket: Socket): void {
    const talk = this.latest.get(member);
    if (talk?.mate === mate) talk.socket = socket;
    else this.begin(member, mate, socket);
  }

  isIn = (member: Member, mate: Mate): boolean => this.latest.get(member)?.mate === mate;

  isOver = ({ roomname }: Mate): boolean => this.over.has(roomname);

  /** Devices repeat it until it is confirmed: by then the two may be friends, who talk in another channel. */
  hangUp(mate: Mate, by: Member): void {
    const talk = this.latest.get(by);
    if (talk?.mate !== mate || talk.roomname === mate.roomname) this.end(mate, by);
  }

  end(mate: Mate, by: Member): void {
    if (this.isOver(mate)) return;
    this.over.add(mate.roomname);
    this.connections.deliver(this.world.mates.other(mate, by), 'hangup', { id: mate.id });
  }

  /** Whether the partner has gone. */
  isLeft(mate: Mate, member: Member): boolean {
    const partner = this.world.mates.other(mate, member);
    // Old matches tell nobody whether a member who has blocked them is there.
    if (!mayMeet(this.world, member, partner)) return true;
    const talk = this.latest.get(partner);
    const isConnected = talk?.mate === mate ? talk.socket.connected : this.connections.has(partner);
    return this.isOver(mate) || !(isConnected || this.world.residents.has(partner));
  }

  /** The window has lost its connection. */
  lose(member: Member, socket: Socket): void {
    this.world.clock.after(SILENCE_MS, () => {
      if (this.latest.get(member)?.socket === socket) this.vanish(member);
    });
  }

  /** The app was started anew, which ends its last match. */
  start(member: Member, socket: Socket): void {
    const lost = this.latest.get(member)?.socket;
    if (lost && !lost.connected && deviceOf(lost) === deviceOf(socket)) this.vanish(member);
  }

  private vanish(member: Member): void {
    const talk = this.latest.get(member);
    this.latest.delete(member);
    if (!talk || this.isOver(talk.mate)) return;
    this.end(talk.mate, member);
    this.connections.deliver(member, 'hangup', { id: talk.mate.id });
  }
}
