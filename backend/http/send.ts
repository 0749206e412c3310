import type { IncomingMessage, ServerResponse } from 'node:http';
import { Refusal } from '../world/Refusal';
import { Content } from './Content';
import { TooLarge } from './readInput';

/** The app may be served from another address, such as a bundler's. */
export const crossOrigin = {
  'access-control-allow-origin': '*',
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  // The star does not stand for this one.
  'access-control-allow-headers': '*, authorization',
  'access-control-max-age': '86400',
};

/** Sends what a handler answered. */
export function send(request: IncomingMessage, response: ServerResponse, answer: unknown): void {
  const { body, type, status, lasting } =
    answer instanceof Content
      ? answer
      : new Content(JSON.stringify(answer ?? {}), 'application/json; charset=utf-8');
  const bytes = Buffer.from(body);
  const headers = {
    ...crossOrigin,
    'content-type': type,
    'x-content-type-options': 'nosniff',
    // Only the service's own pages run anything, whatever members have sent.
    ...(!type.startsWith('text/html') && { 'content-security-policy': 'sandbox' }),
    'accept-ranges': 'bytes',
    'cache-control': lasting ? 'public, max-age=86400' : 'no-store',
  };
  // Players on iPhones ask for sounds piece by piece.
  const [, from, to] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  if (from !== undefined && Number(from) < bytes.length) {
    const end = Math.min(Number(to || bytes.length), bytes.length - 1);
    const range = `bytes ${from}-${end}/${bytes.length}`;
    response.writeHead(206, { ...headers, 'content-range': range });
    response.end(bytes.subarray(Number(from), end + 1));
    return;
  }
  response.writeHead(status, headers).end(bytes);
}

/** A refusal travels in a reply of status 200; everything else here is a fault of this program. */
export function sendFailure(
  request: IncomingMessage,
  response: ServerResponse,
  error: unknown,
): void {
  if (response.headersSent) {
    response.destroy();
  } else if (error instanceof Refusal) {
    send(request, response, { error: { message: error.message, code: error.code } });
  } else if (error instanceof TooLarge) {
    send(request, response, new Content('{}', 'application/json', 413));
  } else {
    console.error(`${request.method} ${request.url?.split('?')[0]} failed:`, error);
    const message = 'Something went wrong.';
    send(
      request,
      response,
      new Content(JSON.stringify({ error: { message } }), 'application/json', 500),
    );
  }
}
