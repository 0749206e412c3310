import type { Socket } from 'socket.io';
import type { Member } from '../world/Member';

/** Which members are connected to one of the sockets, each with one device. */
export class Connections {
  private readonly sockets = new Map<Member, Socket>();

  open(member: Member, socket: Socket): void {
    this.close(member);
    this.sockets.set(member, socket);
    socket.on('disconnect', () => {
      if (this.sockets.get(member) === socket) this.sockets.delete(member);
    });
  }

  has = (member: Member): boolean => this.sockets.has(member);

  /** Answers whether anybody was there to hear it. */
  push(member: Member, event: string, payload: object): boolean {
    this.sockets.get(member)?.emit(event, payload);
    return this.has(member);
  }

  /** What the member's device answers; nothing when it goes away before. */
  ask = (member: Member, event: string, payload: object) =>
    new Promise<unknown>((answer) => {
      const socket = this.sockets.get(member);
      if (!socket) return answer(undefined);
      const lose = () => answer(undefined);
      socket.once('disconnect', lose);
      socket.emit(event, payload, (reply: unknown) => {
        socket.off('disconnect', lose);
        answer(reply);
      });
    });

  close(member: Member): void {
    this.sockets.get(member)?.disconnect(true);
    this.sockets.delete(member);
  }
}
