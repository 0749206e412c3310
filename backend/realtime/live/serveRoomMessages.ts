import type { Socket } from 'socket.io';
import type { Member } from '../../world/Member';
import type { Members } from '../../world/Members';
import { Refusal } from '../../world/Refusal';
import type { Database } from '../database/Database';
import { handle } from '../handle';
import { maySay } from './maySay';

/** Carries messages between everybody in a live room's channel. Nobody sends in another member's name. */
export function serveRoomMessages(
  socket: Socket,
  member: Member,
  members: Members,
  live: Database,
): void {
  handle(
    socket,
    {
      join: (channel) => socket.join(String(channel)),
      leave: (channel) => socket.leave(String(channel)),
      send(channel, message) {
        if (!socket.rooms.has(String(channel))) throw new Refusal('The channel was not joined');
        if (message.user && Number(Object(message.user).id) !== member.id) {
          throw new Refusal('The sender is somebody else');
        }
        if (!maySay(live, channel, member, message)) throw new Refusal('You may not say this here');
        socket.to(String(channel)).emit('message', message);
      },
      renew(token) {
        if (members.withToken(token) !== member) throw new Refusal('The token is not valid');
      },
    },
    String,
  );
}
