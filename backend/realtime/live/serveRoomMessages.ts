import type { Socket } from 'socket.io';
import type { Member } from '../../world/Member';
import { notYours, signInAgain } from '../../world/refusals';
import { isKnownIn } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { handle } from '../handle';
import { lineBy } from './lineBy';

/** Whether the channel is that of a live room on air into which the member was let in. */
function isOpen({ streams }: World, by: Member, channel: string): boolean {
  const stream = streams.onAir.find(({ id }) => String(id) === channel);
  return stream !== undefined && isKnownIn(stream, by);
}

/** Whoever was put out of a live room hears nothing more of it. */
export function leaveClosed(socket: Socket, by: Member, world: World): void {
  for (const channel of socket.rooms)
    if (channel !== socket.id && !isOpen(world, by, channel)) socket.leave(channel);
}

/** Carries messages between everybody in a live room's channel, as the room's database would take them. */
export function serveRoomMessages(
  socket: Socket,
  by: Member,
  { world, live }: { world: World; live: Database },
): void {
  handle(
    socket,
    by,
    {
      join(channel) {
        if (isOpen(world, by, String(channel))) socket.join(String(channel));
      },
      leave: (channel) => socket.leave(String(channel)),
      send(channel, sent) {
        const room = String(channel);
        if (!socket.rooms.has(room)) throw notYours();
        world.pace.check(by);
        const line = lineBy({ world, live, by, sent, stream: world.streams.withId(room) });
        if (!line) throw notYours();
        socket.to(room).emit('message', line);
      },
      renew(token) {
        if (world.members.withToken(token) !== by) throw signInAgain();
      },
    },
    ({ message }) => message,
  );
}
