import type { Socket } from 'socket.io';
import type { Member } from '../../world/Member';
import type { Members } from '../../world/Members';

type Answer = (failure?: string) => void;

/** Carries messages between everybody in a live room's channel. Nobody sends in another member's name. */
export function serveRoomMessages(socket: Socket, member: Member, members: Members): void {
  socket.on('join', async (channel: unknown, answer: Answer) => {
    await socket.join(String(channel));
    answer();
  });
  socket.on('leave', async (channel: unknown, answer: Answer) => {
    await socket.leave(String(channel));
    answer();
  });
  socket.on('send', (channel: unknown, message: unknown, answer: Answer) => {
    const { user } = Object(message);
    if (!socket.rooms.has(String(channel))) return answer('The channel was not joined');
    if (user && Number(user.id) !== member.id) return answer('The sender is somebody else');
    socket.to(String(channel)).emit('message', message);
    answer();
  });
  socket.on('renew', (token: unknown, answer: Answer) =>
    answer(members.withToken(token) === member ? undefined : 'The token is not valid'),
  );
}
