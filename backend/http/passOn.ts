import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';

const forward = (origin: string, request: IncomingMessage) =>
  ask(new URL(request.url ?? '/', origin), {
    method: request.method,
    headers: { ...request.headers, host: new URL(origin).host },
  });

/** Lets another server answer a request. */
export function passOn(origin: string, request: IncomingMessage, response: ServerResponse): void {
  const forwarded = forward(origin, request);
  forwarded.on('response', (answer) => {
    response.writeHead(answer.statusCode ?? 502, answer.headers);
    answer.pipe(response);
  });
  forwarded.on('error', () => {
    const waiting = `The app is not served at ${origin} yet. Load this page again in a moment.`;
    if (!response.headersSent) response.writeHead(502, { 'content-type': 'text/plain' });
    response.end(waiting);
  });
  request.pipe(forwarded);
}

/** Passes on a request that opens a socket. */
export function passOnSocket(origin: string, request: IncomingMessage, socket: Duplex): void {
  const end = () => socket.destroy();
  if (!URL.canParse(request.url ?? '/', origin)) return void end();
  const forwarded = forward(origin, request);
  forwarded.on('upgrade', (answer, other) => {
    const lines = answer.rawHeaders.map((text, i) => (i % 2 ? `${text}\r\n` : `${text}: `));
    socket.write(`HTTP/1.1 101 Switching Protocols\r\n${lines.join('')}\r\n`);
    other.on('error', end).on('close', end);
    socket.on('error', () => other.destroy()).on('close', () => other.destroy());
    other.pipe(socket).pipe(other);
  });
  forwarded.on('response', end).on('error', end);
  forwarded.end();
}
