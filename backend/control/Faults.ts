import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

/** What goes wrong on a route or socket, until it is lifted. */
export interface Fault {
  /** The beginning of the address, such as "/api/rooms" or "/socket.io"; with a verb before it: "POST /api/rooms". */
  route: string;
  /** Milliseconds until the request is looked at. */
  delay?: number;
  /** The HTTP status to answer, 503 for maintenance. */
  status?: number;
  /** What to answer, such as `{ error: { message: 'No', code: 2004 } }`. */
  reply?: unknown;
  /** The connection breaks, an open socket too. */
  cut?: boolean;
  /** Nothing ever comes back. */
  silent?: boolean;
  /** The service does its work, and its answer breaks off on the way. With a status a gateway answers in its place. */
  lost?: boolean;
  /** The service does its work at once, and its answer is on the way for so many milliseconds. */
  late?: number;
  /** How many requests it hits; without it, all. */
  times?: number;
}

/** Stands between the network and the server, and breaks what a test asks for. */
export class Faults {
  private faults: Fault[] = [];
  private readonly open = new Map<Duplex, string>();

  set(fault: Fault): void {
    this.faults.push(fault);
    if (!fault.cut) return;
    for (const [socket, name] of this.open) if (matches(fault, name)) socket.destroy();
  }

  lift(route?: string): void {
    this.faults = route ? this.faults.filter((fault) => fault.route !== route) : [];
  }

  standBefore(server: Server): void {
    const emit = server.emit.bind(server);
    server.emit = (event: string, ...args: unknown[]) => {
      if (event !== 'request' && event !== 'upgrade') return emit(event, ...args);
      const [request, answer] = args as [IncomingMessage, ServerResponse | Duplex];
      const name = `${request.method} ${request.url}`;
      const socket = request.socket;
      if (event === 'upgrade') {
        this.open.set(socket, name);
        socket.on('close', () => this.open.delete(socket));
      }
      const fault = this.next(name);
      if (!fault) return emit(event, ...args);
      if (fault.silent) return true;
      if (fault.delay) setTimeout(() => emit(event, ...args), fault.delay);
      else if ((fault.lost || fault.late) && 'writeHead' in answer) {
        holdBack(answer, fault);
        return emit(event, ...args);
      } else if (fault.cut || !('writeHead' in answer)) socket.destroy();
      else {
        answer.writeHead(fault.status ?? 200, {
          'access-control-allow-origin': '*',
          'content-type': 'application/json',
        });
        answer.end(JSON.stringify(fault.reply ?? {}));
      }
      return true;
    };
  }

  private next(name: string): Fault | undefined {
    // A preflight says nothing of the request itself.
    if (name.startsWith('OPTIONS')) return undefined;
    const fault = this.faults.find((candidate) => matches(candidate, name));
    if (fault?.times) {
      fault.times -= 1;
      if (fault.times === 0) this.faults = this.faults.filter((other) => other !== fault);
    }
    return fault;
  }
}

/** A browser repeats by itself what breaks before the first byte, so a lost answer breaks after its head. */
function holdBack(answer: ServerResponse, { lost, late, status }: Fault): void {
  const end = answer.end.bind(answer) as (...content: unknown[]) => void;
  function arrive(...content: unknown[]) {
    if (!lost) end(...content);
    else if (status) end('{}');
    else answer.write(' ', () => answer.destroy());
  }
  if (lost && status) {
    const begin = answer.writeHead.bind(answer) as (...head: unknown[]) => ServerResponse;
    const head = { 'access-control-allow-origin': '*', 'content-type': 'application/json' };
    answer.writeHead = () => begin(status, head);
  }
  answer.end = (...content: unknown[]) => {
    setTimeout(arrive, late ?? 0, ...content);
    return answer;
  };
}

const matches = ({ route }: Fault, name: string): boolean =>
  (route.startsWith('/') ? name.slice(name.indexOf(' ') + 1) : name).startsWith(route);
