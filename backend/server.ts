import { createServer, type IncomingMessage, type Server, type ServerResponse } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { controlRoutes } from './control/controlRoutes';
import { Faults } from './control/Faults';
import { addressOf, answerRoute } from './http/answerRoute';
import { passOn, passOnSocket } from './http/passOn';
import { crossOrigin, send, sendFailure } from './http/send';
import { webFiles } from './http/webFiles';
import { attachRealtime } from './realtime/attachRealtime';
import { serveDecorations } from './realtime/live/serveDecorations';
import { fillLiveRooms } from './residents/fillLiveRooms';
import { answerInClans, startClanEvenings } from './residents/startClans';
import { startContests } from './residents/startContests';
import { startMonsters } from './residents/startMonsters';
import { startResidents, startWelcome } from './residents/startResidents';
import { visitSpotlights } from './residents/visitSpotlights';
import { makeRouter } from './routes/makeRouter';
import { configuration } from './seed/configuration';
import { barredByHosts } from './seed/crowds';
import { populate } from './seed/populate';
import { serveVoice } from './voice/serveVoice';
import { World } from './world/World';

interface Options {
  /** 0 takes a free one. */
  port: number;
  host?: string;
  /** The address that devices use, when it is not this machine's own. */
  publicHost?: string;
  /** The folder of the built web app. */
  appFolder?: string;
  /** Where a bundler serves the app while it is developed. */
  appOrigin?: string;
  /** With the same one as before a restart, the members of the seed are still signed in. */
  secret?: Buffer;
  /** Opens the routes with which tests steer world and server, unless the network reaches them. */
  control?: boolean;
}

export interface Backend {
  readonly origin: string;
  readonly world: World;
  close(): Promise<void>;
}

/** Sockets of the service itself; all others belong to the bundler. */
const ownSockets = /^\/(\.ws|socket\.io|voice)/;

const LOOPBACK = '127.0.0.1';

export async function startBackend(options: Options): Promise<Backend> {
  const { port, host = LOOPBACK, publicHost = 'localhost', appOrigin } = options;
  // Longer than a device rests between two requests: the second would fail on a connection that is just being closed.
  const server = createServer({ keepAliveTimeout: 75_000 });
  await listen(server, port, host);
  const origin = `http://${publicHost}:${(server.address() as AddressInfo).port}`;

  const world = new World(origin, options.secret);
  populate(world, options.secret);
  startResidents(world);
  answerInClans(world);
  visitSpotlights(world);
  // Tests decide for themselves who turns to whom.
  const steered = options.control && host === LOOPBACK;
  if (!steered) {
    startWelcome(world);
    startContests(world);
    startMonsters(world);
    startClanEvenings(world);
  }
  const router = makeRouter(world);
  const serveFile = options.appFolder ? webFiles(options.appFolder) : undefined;
  const unknown = new Set<string>();

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    if (request.method === 'OPTIONS') {
      response.writeHead(204, crossOrigin).end();
      return;
    }
    if (await answerRoute(router, world, request, response)) return;
    const { pathname } = addressOf(request, world);
    const { accept = '' } = request.headers;
    if (await serveFile?.(request, response, pathname)) return;
    if (accept.includes('text/html') && (await serveFile?.(request, response, '/index.html')))
      return;
    // The app's own requests always ask for JSON, the bundler's never.
    if (appOrigin && !accept.startsWith('application/json')) {
      return passOn(appOrigin, request, response);
    }
    const name = `${request.method} ${pathname}`;
    if (!unknown.has(name)) console.warn(`No route answers ${name}.`);
    unknown.add(name);
    send(request, response, {});
  }

  server.on('request', (request, response) => {
    answer(request, response).catch((error) => sendFailure(request, response, error));
  });
  const { databases, ...realtime } = attachRealtime(server, world, router);
  fillLiveRooms(world, databases.live);
  if (steered) {
    const faults = new Faults();
    faults.standBefore(server);
    controlRoutes(router, { faults, ...realtime });
  }
  const voice = serveVoice(server, world);
  databases.configuration.set('app', configuration(world.files.address));
  serveDecorations(world, databases.live, router);
  databases.live.set('radio_comment_blacklist_by_streamer', barredByHosts(world));
  if (appOrigin) {
    server.on('upgrade', (request, socket) => {
      if (!ownSockets.test(request.url ?? '')) passOnSocket(appOrigin, request, socket);
    });
  }

  const sockets = new Set<Socket>();
  server.on('connection', (socket) => {
    sockets.add(socket);
    socket.on('close', () => sockets.delete(socket));
    // A device may break off at any moment, also before anything has taken up its connection.
    socket.on('error', () => {});
  });

  return {
    origin,
    world,
    close: () =>
      new Promise((resolve) => {
        world.clock.stop();
        voice.close();
        server.close(() => resolve());
        for (const socket of sockets) socket.destroy();
      }),
  };
}

const listen = (server: Server, port: number, host: string): Promise<void> =>
  new Promise((resolve, reject) => {
    server.once('error', reject).listen(port, host, resolve);
  });
