import type { Socket } from 'socket.io';
import { keepNewest } from '../world/keepNewest';
import type { Member } from '../world/Member';

type News = [event: string, payload: object];

/** Older news is dropped: a device so long away loads everything anew. */
const MOST_UNHEARD = 50;

interface Device {
  readonly sockets: Set<Socket>;
  /** Unanswered news. The loss of a phone that has changed networks shows only after a while. */
  readonly unheard: Set<News>;
}

/** How a device names itself, here as in its requests. */
export const deviceOf = ({ handshake }: Socket): string =>
  String(handshake.query.device_token ?? '');

/** The device's answer to news; undefined when it disconnects before. */
export const answerOf = (socket: Socket, event: string, payload: object) =>
  new Promise<unknown[] | undefined>((settle) => {
    const lose = () => settle(undefined);
    if (!socket.connected) return lose();
    socket.once('disconnect', lose);
    socket.emit(event, payload, (...answer: unknown[]) => {
      socket.off('disconnect', lose);
      settle(answer);
    });
  });

/** Who is connected to one of the sockets. A member may be there with several devices, and all of them hear the same. */
export class Connections {
  private readonly devices = new WeakMap<Member, Map<string, Device>>();

  open(member: Member, socket: Socket): void {
    const known = this.devices.get(member) ?? new Map<string, Device>();
    const device = known.get(deviceOf(socket)) ?? { sockets: new Set(), unheard: new Set() };
    this.devices.set(member, known.set(deviceOf(socket), device));
    device.sockets.add(socket);
    // Each wait for an answer listens for `disconnect`.
    socket.setMaxListeners(2 * MOST_UNHEARD);
    socket.on('disconnect', () => device.sockets.delete(socket));
    for (const news of device.unheard) void this.tell(device, socket, news);
  }

  has = (member: Member): boolean => this.socketsOf(member).length > 0;

  hasDevice = (member: Member, device: string): boolean =>
    Boolean(this.devices.get(member)?.get(device)?.sockets.size);

  /** Tells all devices of the member but one. */
  push(member: Member, event: string, payload: object, except?: string): void {
    for (const socket of this.socketsOf(member, except)) socket.emit(event, payload);
  }

  /**
   * For news that must not get lost, such as the partner's hanging up: each device but one is told with every new
   * connection, until it answers.
   */
  deliver(member: Member, event: string, payload: object, except?: string): void {
    for (const [name, device] of this.devices.get(member) ?? []) {
      if (name === except) continue;
      const news: News = [event, payload];
      const { unheard } = device;
      unheard.add(news);
      keepNewest(unheard, MOST_UNHEARD);
      for (const socket of device.sockets) void this.tell(device, socket, news);
    }
  }

  private async tell({ unheard }: Device, socket: Socket, news: News): Promise<void> {
    if (await answerOf(socket, ...news)) unheard.delete(news);
  }

  /** The answers that come from the member's devices. */
  async ask(member: Member, event: string, payload: object): Promise<unknown[]> {
    const sockets = this.socketsOf(member);
    const answers = await Promise.all(sockets.map((socket) => answerOf(socket, event, payload)));
    return answers.flatMap((answer) => answer ?? []);
  }

  close(member: Member): void {
    for (const socket of this.socketsOf(member)) socket.disconnect(true);
  }

  private socketsOf = (member: Member, except?: string): Socket[] =>
    [...(this.devices.get(member) ?? [])].flatMap(([name, { sockets }]) =>
      name === except ? [] : [...sockets],
    );
}
