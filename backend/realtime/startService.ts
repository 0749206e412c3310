/*
 * Starts an HTTP server, builds a world around its address, attaches routes and realtime channels,
 * fills the live rooms, and returns all of it with a way to stop. The server listens first because
 * World needs the origin, and the origin needs the port.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { answerRoute } from '../http/answerRoute';
import { Router } from '../http/Router';
import { fillLiveRooms } from '../residents/fillLiveRooms';
import { World } from '../world/World';
import { attachRealtime } from './attachRealtime';

/** The realtime side alone on a free port, with residents in its live rooms, for tests. */
export async function startService() {
  const server = createServer();
  // Port 0 lets the system choose, and address() knows the choice only after listening has begun.
  await new Promise<void>((listening) => server.listen(0, 'localhost', listening));
  const origin = `http://localhost:${(server.address() as AddressInfo).port}`;
  const world = new World(origin);
  const router = new Router();
  server.on('request', async (request, response) => {
    if (!(await answerRoute(router, world, request, response))) response.writeHead(404).end();
  });
  const realtime = attachRealtime(server, world, router);
  fillLiveRooms(world, realtime.databases.live);

  const stop = () => {
    world.clock.stop();
    realtime.close();
    server.close();
    // close() merely refuses new connections; one still open would keep the server from ending.
    server.closeAllConnections();
  };
  return { ...realtime, world, origin, stop };
}
