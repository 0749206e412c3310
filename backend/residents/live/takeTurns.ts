import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

interface Turns {
  readonly firstMs: number;
  readonly pauseMs: (rooms: number) => number;
  readonly visit: (stream: Stream, guest: Member, turn: number) => void;
}

/** Now and then a resident looks in on another one's live room: each time the next room, and another guest. */
export function takeTurns(world: World, { firstMs, pauseMs, visit }: Turns): void {
  const { clock, residents, streams } = world;
  let turn = 0;
  const go = () => {
    const rooms = streams.onAir.filter(({ host }) => residents.has(host));
    clock.after(pauseMs(rooms.length), go);
    const guests = [...residents].filter((one) => !rooms.some(({ host }) => host === one));
    const stream = rooms[turn % rooms.length];
    const guest = guests[turn % guests.length];
    if (stream && guest && world.residentsTalk) visit(stream, guest, turn);
    turn += 1;
  };
  clock.after(firstMs, go);
}
