import type { Duplex } from 'node:stream';
import { setImmediate } from 'node:timers';
import type { WebSocket } from 'ws';
import { turns } from '../../http/Turns';
import { allowed } from '../../world/allowed';
import { Shares } from '../../world/Shares';

/** So many devices hear something at once. When more have to, each of the others has its turn. */
const FEW = 20;
/** So much is told at one turn. */
const AT_ONCE = 100;

const unread = new Shares(allowed.unread);

let toldAtOnce = 0;
function isOneOfFew(): boolean {
  if (toldAtOnce === 0)
    setImmediate(() => {
      toldAtOnce = 0;
    });
  toldAtOnce += 1;
  return toldAtOnce <= FEW;
}

/**
 * What a device is told, in its order. In a full live room each line goes to hundreds of devices, and others ask for
 * something meanwhile.
 */
export class Outbox {
  private readonly untold: object[] = [];
  private isDue = false;

  constructor(
    private readonly socket: WebSocket,
    /** What carries the socket. */
    private readonly connection: Duplex,
    private readonly from: string,
    private readonly sender: () => unknown,
  ) {}

  add(message: object): void {
    this.untold.push(message);
    if (this.untold.length > allowed.untold) this.socket.terminate();
    if (!this.isDue && isOneOfFew()) this.tell();
    else this.wait();
  }

  private wait(): void {
    if (this.isDue || this.untold.length === 0) return;
    this.isDue = true;
    turns.take(this.sender()).then(
      () => {
        this.isDue = false;
        this.tell();
      },
      () => this.socket.terminate(),
    );
  }

  private tell(): void {
    const { socket, connection, from, untold } = this;
    if (socket.readyState !== socket.OPEN) untold.length = 0;
    connection.cork();
    for (const message of untold.splice(0, AT_ONCE)) {
      const text = JSON.stringify(message);
      unread.add(from, text.length);
      socket.send(text, () => unread.add(from, -text.length));
    }
    connection.uncork();
    // Nobody reads it. A device that is only slow connects anew, and loads what is then.
    if (unread.isTooMuch(from, socket.bufferedAmount)) socket.terminate();
    this.wait();
  }
}
