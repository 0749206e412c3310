import type { IncomingMessage, Server, ServerResponse } from 'node:http';
import type { Socket } from 'node:net';
import { keepNewest } from '../world/keepNewest';
import type { World } from '../world/World';
import { addressOf, answerRoute } from './answerRoute';
import { passOn, passOnSocket } from './passOn';
import type { Router } from './Router';
import { crossOriginRights, send, sendFailure } from './send';
import { webFiles } from './webFiles';

export interface AppPlace {
  /** The folder of the built web app. */
  appFolder?: string;
  /** Where a bundler serves the app while it is developed. */
  appOrigin?: string;
}

/** Of so many paths without a route it is known that they were reported. */
const MOST_UNKNOWN = 100;

/** Sockets of the service itself; all others belong to the bundler. */
const ownSockets = /^\/(\.ws|socket\.io|voice)/;

/** Answers every request: by a route, by a file of the app, or by the bundler. */
export function serveRequests(
  server: Server,
  world: World,
  router: Router,
  { appFolder, appOrigin }: AppPlace,
): void {
  const serveFile = appFolder ? webFiles(appFolder) : undefined;
  const unknown = new Set<string>();

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    if (request.method === 'OPTIONS') {
      response.writeHead(204, crossOriginRights).end();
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
    keepNewest(unknown, MOST_UNKNOWN);
    await send(request, response, {});
  }

  /** When the device has taken the latest answer on its connection. */
  const taken = new WeakMap<Socket, Promise<void>>();
  /** Others could ask for thousands of things at once, and read nothing. */
  async function answerInOrder(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const { socket } = request;
    const before = taken.get(socket);
    taken.set(socket, new Promise((done) => response.once('close', done)));
    await before;
    if (!socket.destroyed) await answer(request, response);
  }

  server.on('request', (request, response) => {
    answerInOrder(request, response).catch((error) => {
      // A device that left in the middle of its request gets no answer.
      if (!request.errored) sendFailure(request, response, error);
    });
  });
  if (appOrigin) {
    server.on('upgrade', (request, socket) => {
      if (!ownSockets.test(request.url ?? '')) passOnSocket(appOrigin, request, socket);
    });
  }
}
