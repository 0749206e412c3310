import { randomUUID } from 'node:crypto';
import type { Server } from 'node:http';
import { type WebSocket, WebSocketServer } from 'ws';
import { placeOf } from '../../http/placeOf';
import type { World } from '../../world/World';
import { Database } from './Database';
import type { InstanceName } from './rules';
import { serveDatabase } from './serveDatabase';

const PULSE_MS = 30_000;
/** The client library sends longer messages in pieces. */
const LONGEST_FRAME = 64 * 1024;

/** The realtime databases, which devices read and write on the service's one port. */
export function openDatabases(server: Server, world: World) {
  const { clock } = world;
  const databases: Record<InstanceName, Database> = {
    member: new Database(clock.now),
    configuration: new Database(clock.now),
    live: new Database(clock.now),
  };

  /** The next write at each of these places, or below, is refused. */
  const refused = new Set<string>();
  const refuses = (path: string) =>
    [...refused].some((place) => `${path}/`.startsWith(`/${place}/`) && refused.delete(place));

  const clients = new WebSocketServer({
    noServer: true,
    maxPayload: LONGEST_FRAME,
    // Between two messages of one client, others have their turn.
    allowSynchronousEvents: false,
  });
  const served = new Map<WebSocket, ReturnType<typeof serveDatabase>>();
  const sessions = new Map<string, WebSocket>();
  // Devices that still have a session reconnect.
  world.events.on('signedOut', ({ member }) => {
    for (const [client, { owner }] of served) if (owner() === member) client.close();
  });
  world.events.on('blocked', () => {
    for (const { review } of served.values()) review();
  });
  /** Clients that have answered the last ping. A phone without network does not close its connection. */
  const alive = new WeakSet<WebSocket>();
  const pulse = setInterval(() => {
    for (const client of clients.clients) {
      if (alive.delete(client)) client.ping();
      else client.terminate();
    }
  }, PULSE_MS);
  server.on('close', () => clearInterval(pulse));
  server.on('upgrade', (request, socket, head) => {
    const [path, query] = (request.url ?? '').split('?');
    const { ns, ls = '' } = Object.fromEntries(new URLSearchParams(query));
    const instance = ns as InstanceName;
    if (path !== '/.ws' || !Object.hasOwn(databases, instance)) return;
    clients.handleUpgrade(request, socket, head, (client) => {
      // A phone in another network has not closed its last connection, whose end would later say that it is offline.
      sessions.get(ls)?.terminate();
      const session = randomUUID();
      sessions.set(session, client);
      alive.add(client);
      client.on('pong', () => alive.add(client));
      client.on('close', () => {
        served.delete(client);
        sessions.delete(session);
      });
      const service = serveDatabase(client, {
        instance,
        database: databases[instance],
        host: request.headers.host ?? '',
        session,
        from: placeOf(request, world),
        connection: socket,
        world,
        refuses,
      });
      served.set(client, service);
    });
  });

  return {
    databases,
    refuseWrite: (place: string) => refused.add(place),
    close() {
      for (const client of clients.clients) client.terminate();
    },
  };
}
