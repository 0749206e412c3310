/*
 * Builds three databases on the world's clock, answers the sign-in routes on the given HTTP
 * server, and turns WebSocket upgrades at `/.ws` into database connections. The `ns` parameter of
 * the address picks the database. One `IdTokens` object serves both ways in: the routes receive
 * it, and each socket resolves its member through it.
 */
import type { Server } from 'node:http';
import { WebSocketServer } from 'ws';
import type { World } from '../world/World';
import { Database } from './database/Database';
import type { InstanceName } from './database/rules';
import { serveDatabase } from './database/serveDatabase';
import { answerRoutes } from './httpRoutes';
import { IdTokens } from './signIn/IdTokens';
import { signInRoutes } from './signIn/signInRoutes';

/** Puts the realtime side of the service on its one port. */
export function attachRealtime(server: Server, world: World) {
  const { clock, members, streams } = world;
  const databases: Record<InstanceName, Database> = {
    member: new Database(clock.now),
    configuration: new Database(clock.now),
    live: new Database(clock.now),
  };
  const tokens = new IdTokens(clock.now);
  answerRoutes(server, signInRoutes(world, tokens));

  // With `noServer` it does not listen by itself. The handler below calls `handleUpgrade` once the
  // path and the instance fit.
  const sockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    // `request.url` holds only path and query, so `URL` needs a base. Its host is not used.
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://service');
    const instance = searchParams.get('ns') as InstanceName;
    if (pathname !== '/.ws' || !databases[instance]) return;
    sockets.handleUpgrade(request, socket, head, (client) =>
      serveDatabase(client, {
        instance,
        database: databases[instance],
        host: request.headers.host ?? '',
        memberOf: (token) => members.withId(tokens.read(token)),
        isHost: (member, room) =>
          streams.all.some(({ id, host }) => host === member && String(id) === room),
      }),
    );
  });

  return {
    databases,
    close() {
      for (const socket of sockets.clients) socket.terminate();
    },
  };
}
