/*
 * Joins the databases, the match service, the random text chat and the room messages to one HTTP
 * server and one world. Plain requests go through the router, database sockets through
 * `openDatabases`, and the rest through socket.io, where the default namespace carries matches and
 * text chats and `/room-messages` has its own. A socket is served only after its token has led to
 * a member. World events then end or trim what is open when somebody signs out or is blocked.
 */
import type { Server } from 'node:http';
import { Server as SocketServer } from 'socket.io';
import type { Router } from '../http/Router';
import { allowed } from '../world/allowed';
import type { World } from '../world/World';
import { Connections } from './Connections';
import { forgetLeavers } from './database/forgetLeavers';
import { openDatabases } from './database/openDatabases';
import { keepLive } from './live/keepLive';
import { leaveClosed, serveRoomMessages } from './live/serveRoomMessages';
import { MatchLine } from './match/MatchLine';
import { MatchTalks } from './match/MatchTalks';
import { matchRoutes } from './match/matchRoutes';
import { serveMatch } from './match/serveMatch';
import { tellMembers } from './match/tellMembers';
import { tellRegions } from './match/tellRegions';
import { RandomText } from './randomText/RandomText';
import { signInRoutes } from './signIn/signInRoutes';

/** Puts the realtime side of the service on its one port. */
export function attachRealtime(server: Server, world: World, router: Router) {
  const { members } = world;
  const { databases, refuseWrite, close } = openDatabases(server, world);
  const matchSockets = new Connections();
  const textSockets = new Connections();
  const talks = new MatchTalks(world, matchSockets);
  const line = new MatchLine(world, talks);
  const randomText = new RandomText(world, textSockets);

  router.addAll({ ...signInRoutes(world), ...matchRoutes(line) });
  tellMembers(world, matchSockets, databases.member);
  tellRegions(world, matchSockets);
  keepLive(world, databases.live);
  forgetLeavers(world, databases);

  // The match server and the random text chat are two services, known by the name of the token they take.
  const io = new SocketServer(server, {
    transports: ['websocket'],
    serveClient: false,
    maxHttpBufferSize: allowed.message,
  });
  // One map for all match sockets, so that what one handler keeps there is seen by the others.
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
      serveMatch(socket, member, { world, line, talks, connections: matchSockets, quizzes });
    }
  });
  const roomMessages = io.of('/room-messages');
  roomMessages.on('connection', (socket) => {
    // Here the token comes in the handshake's `auth`, not in its query as in the default
    // namespace.
    const member = members.withToken(socket.handshake.auth.token);
    if (member) serveRoomMessages(socket, member, { world, live: databases.live });
    else socket.disconnect(true);
  });

  // Room message sockets are not kept in a `Connections`, so they are found by their token. This
  // relies on the token no longer leading to the member when the event is told.
  world.events.on('signedOut', ({ member }) => {
    matchSockets.close(member);
    textSockets.close(member);
    for (const socket of roomMessages.sockets.values())
      if (!members.withToken(socket.handshake.auth.token)) socket.disconnect(true);
  });
  // The event's details are not used: each room message socket is looked at anew, with the member
  // that its token leads to now.
  world.events.on('blocked', () => {
    for (const socket of roomMessages.sockets.values()) {
      const member = members.withToken(socket.handshake.auth.token);
      if (member) leaveClosed(socket, member, world);
    }
  });

  return {
    databases,
    line,
    talks,
    matchSockets,
    textSockets,
    randomText,
    refuseWrite,
    // The inner `close` is the one from `openDatabases`. A method's own name is not in scope in
    // its body, so this does not call itself.
    close() {
      close();
      io.disconnectSockets(true);
    },
  };
}
