import type { Server } from 'node:http';
import { Server as SocketServer } from 'socket.io';
import { WebSocketServer } from 'ws';
import type { Router } from '../http/Router';
import type { World } from '../world/World';
import { Connections } from './Connections';
import { Database } from './database/Database';
import type { InstanceName } from './database/rules';
import { serveDatabase } from './database/serveDatabase';
import { holdVote } from './live/holdVote';
import { keepClans } from './live/keepClans';
import { keepContests } from './live/keepContests';
import { keepGifts } from './live/keepGifts';
import { keepKnights } from './live/keepKnights';
import { keepLiveRooms } from './live/keepLiveRooms';
import { keepMonsters } from './live/keepMonsters';
import { rankHosts } from './live/rankHosts';
import { serveRoomMessages } from './live/serveRoomMessages';
import { sharedNodes } from './live/sharedNodes';
import { tellGenerosity } from './live/tellGenerosity';
import { MatchLine } from './match/MatchLine';
import { matchRoutes } from './match/matchRoutes';
import { serveMatch } from './match/serveMatch';
import { tellMembers } from './match/tellMembers';
import { RandomText } from './randomText/RandomText';
import { signInRoutes } from './signIn/signInRoutes';

/** Puts the realtime side of the service on its one port. */
export function attachRealtime(server: Server, world: World, router: Router) {
  const { clock, members, streams, idTokens } = world;
  const databases: Record<InstanceName, Database> = {
    member: new Database(clock.now),
    configuration: new Database(clock.now),
    live: new Database(clock.now),
  };
  const matchSockets = new Connections();
  const textSockets = new Connections();
  const line = new MatchLine(world, matchSockets);
  const randomText = new RandomText(world, textSockets);

  router.addAll({ ...signInRoutes(world), ...matchRoutes(line) });
  tellMembers(world, matchSockets, databases.member);
  databases.live.update(sharedNodes);
  keepLiveRooms(world, databases.live);
  keepClans(world, databases.live);
  keepGifts(world, databases.live);
  keepMonsters(world, databases.live);
  holdVote(world, databases.live);
  keepContests(world, databases.live);
  keepKnights(world, databases.live);
  rankHosts(world, databases.live);
  tellGenerosity(world, databases.live);

  /** The next write at each of these places, or below, is refused. */
  const refused = new Set<string>();
  const refuses = (path: string) =>
    [...refused].some((place) => `${path}/`.startsWith(`/${place}/`) && refused.delete(place));

  const clients = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, socket, head) => {
    const [path, query] = (request.url ?? '').split('?');
    const instance = new URLSearchParams(query).get('ns') as InstanceName;
    if (path !== '/.ws' || !Object.hasOwn(databases, instance)) return;
    clients.handleUpgrade(request, socket, head, (client) =>
      serveDatabase(client, {
        instance,
        database: databases[instance],
        host: request.headers.host ?? '',
        memberOf: (token) => members.withId(idTokens.read(token)),
        refuses,
        isHost: (member, room) =>
          streams.all.some(({ id, host }) => host === member && String(id) === room),
        isKnight: (member, room) =>
          streams.onAir.some(
            ({ id, host }) => String(id) === room && world.knights.current(host)?.knight === member,
          ),
      }),
    );
  });

  // The match server and the random text chat are two services, known by the name of the token they take.
  const io = new SocketServer(server, { transports: ['websocket'], serveClient: false });
  const quizzes = new Map();
  io.on('connection', (socket) => {
    const { token, 'api-token': textToken } = socket.handshake.query;
    const member = members.withToken(token ?? textToken);
    if (!member) {
      socket.disconnect(true);
    } else if (textToken) {
      textSockets.open(member, socket);
      randomText.serve(socket, member);
    } else {
      matchSockets.open(member, socket);
      serveMatch(socket, member, { world, line, connections: matchSockets, quizzes });
    }
  });
  io.of('/room-messages').on('connection', (socket) => {
    const member = members.withToken(socket.handshake.auth.token);
    if (member) serveRoomMessages(socket, member, members, databases.live);
    else socket.disconnect(true);
  });

  world.events.on('signedOut', ({ member }) => {
    matchSockets.close(member);
    textSockets.close(member);
  });

  return {
    databases,
    line,
    matchSockets,
    randomText,
    refuseWrite: (place: string) => refused.add(place),
    close() {
      for (const client of clients.clients) client.terminate();
      io.disconnectSockets(true);
    },
  };
}
