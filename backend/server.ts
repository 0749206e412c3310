import { createServer, type Server } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { controlRoutes } from './control/controlRoutes';
import { Faults } from './control/Faults';
import { type AppPlace, serveRequests } from './http/serveRequests';
import { attachRealtime } from './realtime/attachRealtime';
import { serveDecorations } from './realtime/live/serveDecorations';
import { fillLiveRooms } from './residents/fillLiveRooms';
import { startEvening, startResidents } from './residents/startResidents';
import { makeRouter } from './routes/makeRouter';
import { configuration } from './seed/configuration';
import { populate } from './seed/populate';
import { barredByHosts } from './seed/written/crowds';
import { serveVoice } from './voice/serveVoice';
import { World } from './world/World';

interface Options extends AppPlace {
  /** 0 takes a free one. */
  port: number;
  host?: string;
  /** The address that devices use, when it is not this machine's own. */
  publicHost?: string;
  /** With the same one as before a restart, the members of the seed are still signed in. */
  secret?: Buffer;
  /** The header in which a proxy before the service names each device's network address. Without one it trusts none. */
  proxyHeader?: string;
  /** Opens the routes with which tests steer world and server, unless the network reaches them. */
  control?: boolean;
}

export interface Backend {
  readonly origin: string;
  readonly world: World;
  close(): Promise<void>;
}

const LOOPBACK = '127.0.0.1';

export async function startBackend(options: Options): Promise<Backend> {
  const { port, host = LOOPBACK, publicHost = 'localhost' } = options;
  // Longer than a device rests between two requests: the second would fail on a connection that is just being closed.
  const server = createServer({ keepAliveTimeout: 75_000 });
  await listen(server, port, host);
  const origin = `http://${publicHost}:${(server.address() as AddressInfo).port}`;

  const world = new World(origin, options.secret);
  world.proxyHeader = options.proxyHeader?.toLowerCase();
  populate(world, options.secret);
  startResidents(world);
  // Tests decide for themselves who turns to whom.
  const steered = options.control && host === LOOPBACK;
  if (!steered) startEvening(world);
  const router = makeRouter(world);
  serveRequests(server, world, router, options);
  const { databases, ...realtime } = attachRealtime(server, world, router);
  fillLiveRooms(world, databases.live);
  if (steered) {
    const faults = new Faults();
    faults.standBefore(server);
    controlRoutes(router, { faults, ...realtime });
  }
  const voice = serveVoice(server, world);
  databases.configuration.set('app', configuration(world));
  serveDecorations(world, databases.live, router);
  databases.live.set('radio_comment_blacklist_by_streamer', barredByHosts(world));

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
