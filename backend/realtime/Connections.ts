import type { Socket } from 'socket.io';
import type { Member } from '../world/Member';

/** Which members are connected to one of the sockets, each with one device. */
export class Connections {
  private readonly sockets = new Map<Member, Socket>();
  /** What those who have lost their connection are told as soon as they are back. */
  private readonly missed = new Map<Member, [event: string, payload: object][]>();

  open(member: Member, socket: Socket): void {
    this.close(member);
    this.sockets.set(member, socket);
    socket.on('disconnect', () => {
      if (this.sockets.get(member) !== socket) return;
      this.sockets.delete(member);
      this.missed.set(member, []);
    });
    for (const news of this.missed.get(member) ?? []) socket.emit(...news);
    this.missed.delete(member);
  }

  has = (member: Member): boolean => this.sockets.has(member);

  /** Answers whether anybody was there to hear it. */
  push(member: Member, event: string, payload: object): boolean {
    this.sockets.get(member)?.emit(event, payload);
    return this.has(member);
  }

  /** For news without which a member would talk to nobody, or wait for an answer that was given. */
  deliver(member: Member, event: string, payload: object): void {
    if (!this.push(member, event, payload)) this.missed.get(member)?.push([event, payload]);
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
