import type { IncomingMessage } from 'node:http';
import type { World } from '../world/World';

/**
 * The device's network address. Behind a proxy all devices have the same one: the proxy names theirs in a header, last of
 * all, since a device can write others before it.
 */
export function placeOf({ headers, socket }: IncomingMessage, { proxyHeader }: World): string {
  const named = proxyHeader ? String(headers[proxyHeader] ?? '') : '';
  return named.split(',').at(-1)?.trim() || (socket.remoteAddress ?? '');
}
