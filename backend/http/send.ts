import type { IncomingMessage, ServerResponse } from 'node:http';
import { Refusal } from '../world/Refusal';
import { somethingWrong } from '../world/words';
import { Content } from './Content';
import { compressAnswer } from './compression';
import { TooLarge } from './readInput';

/** The app may be served from another address, such as a bundler's. */
const crossOrigin = { 'access-control-allow-origin': '*' };

/** The answer to a browser's preflight. */
export const crossOriginRights = {
  ...crossOrigin,
  'access-control-allow-methods': 'GET, POST, PUT, DELETE',
  // The star does not cover `authorization`.
  'access-control-allow-headers': '*, authorization',
  'access-control-max-age': '86400',
};

/** Sends what a handler answered. */
export async function send(
  request: IncomingMessage,
  response: ServerResponse,
  answer: unknown,
): Promise<void> {
  const { body, type, status, lasting } =
    answer instanceof Content
      ? answer
      : new Content(JSON.stringify(answer ?? {}), 'application/json; charset=utf-8');
  // Many devices may be sent the same file at once.
  const bytes = Buffer.isBuffer(body) ? body : Buffer.from(body);
  const headers = {
    ...crossOrigin,
    'content-type': type,
    'x-content-type-options': 'nosniff',
    // Only the service's own pages run anything, whatever members have sent.
    ...(!type.startsWith('text/html') && { 'content-security-policy': 'sandbox' }),
    'accept-ranges': 'bytes',
    'cache-control': lasting ? 'public, max-age=86400' : 'no-store',
    vary: 'accept-encoding',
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
  const { body: sent, encoding } = await compressAnswer(request, bytes, type);
  response
    .writeHead(status, {
      ...headers,
      ...(encoding && { 'content-encoding': encoding }),
      'content-length': sent.length,
    })
    .end(sent);
}

/** A refusal travels in a reply of status 200; everything else here is a fault of this program. */
export async function sendFailure(
  request: IncomingMessage,
  response: ServerResponse,
  error: unknown,
): Promise<void> {
  if (response.headersSent) {
    response.destroy();
    return;
  }
  if (error instanceof Refusal) return send(request, response, error.toldTo({}));
  if (error instanceof TooLarge)
    return send(request, response, new Content('{}', 'application/json', 413));
  console.error(`${request.method} ${request.url?.split('?')[0]} failed:`, error);
  const fault = JSON.stringify(new Refusal(somethingWrong).toldTo({}));
  return send(request, response, new Content(fault, 'application/json', 500));
}
