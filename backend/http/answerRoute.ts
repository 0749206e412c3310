import type { IncomingMessage, ServerResponse } from 'node:http';
import type { World } from '../world/World';
import { ApiRequest } from './ApiRequest';
import type { Router } from './Router';
import { readInput } from './readInput';
import { send } from './send';

/** Answers a request for which there is a route. False when there is none. */
export async function answerRoute(
  router: Router,
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<boolean> {
  const address = new URL(request.url ?? '/', world.origin);
  const route = router.find(request.method ?? 'GET', address.pathname);
  if (!route) return false;
  const api = new ApiRequest(world, route.ids, await readInput(request, address));
  send(request, response, await route.handle(api));
  return true;
}
