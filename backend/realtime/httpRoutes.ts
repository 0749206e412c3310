/*
 * Puts a table of routes in front of the handlers that an HTTP server already has. The server's
 * request listeners are replaced by a single one, which decides by path alone whether the table or
 * the former listeners get a request. For the table's paths, the verb then selects the handler,
 * whose reply is sent as JSON. Listeners have to be attached before `answerRoutes` runs, as later
 * ones would see the table's requests too.
 */
import type { IncomingMessage, Server, ServerResponse } from 'node:http';

interface HttpRequest {
  query: URLSearchParams;
  body: Record<string, unknown>;
  /** The session token of the `Authorization` header. */
  token: string | undefined;
}

interface HttpReply {
  status?: number;
  reply: unknown;
}

/** Handlers by verb and path. */
export type HttpRoutes = Record<string, (request: HttpRequest) => HttpReply>;

/**
 * Only a base for parsing, since `request.url` holds just path and query.
 */
const ORIGIN = 'http://service';

/** Answers these routes ahead of the server's own handler, which gets every other request as before. */
export function answerRoutes(server: Server, routes: HttpRoutes): void {
  const others = server.listeners('request');
  server.removeAllListeners('request');
  server.on('request', (request: IncomingMessage, response: ServerResponse) => {
    const { pathname } = new URL(request.url ?? '/', ORIGIN);
    // The space makes the whole path count: "GET /a/b" does not claim "/b". Other verbs on a
    // claimed path end in `answer` with 405, or 204 for OPTIONS.
    const asked = Object.keys(routes).some((route) => route.endsWith(` ${pathname}`));
    if (asked) void answer(request, response, routes);
    else for (const other of others) other.call(server, request, response);
  });
}

async function answer(request: IncomingMessage, response: ServerResponse, routes: HttpRoutes) {
  const { pathname, searchParams: query } = new URL(request.url ?? '/', ORIGIN);
  response.setHeader('Access-Control-Allow-Origin', '*');
  // Named besides the wildcard, which does not cover `Authorization` in browsers.
  response.setHeader('Access-Control-Allow-Headers', '*, Authorization');
  const route = routes[`${request.method} ${pathname}`];
  if (!route) return response.writeHead(request.method === 'OPTIONS' ? 204 : 405).end();
  const token = request.headers.authorization?.replace(/^Bearer /, '');
  const body = parse(await read(request), request.headers['content-type']);
  const { status = 200, reply } = route({ query, body, token });
  response.writeHead(status, { 'Content-Type': 'application/json' }).end(JSON.stringify(reply));
}

async function read(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  for await (const part of request) parts.push(part);
  // Joined before decoding, as a character's bytes may be split between two parts.
  return String(Buffer.concat(parts));
}

function parse(text: string, type = ''): Record<string, unknown> {
  if (type.includes('form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  try {
    return JSON.parse(text);
  } catch {
    return {};
  }
}
