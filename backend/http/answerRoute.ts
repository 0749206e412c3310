import type { IncomingMessage, ServerResponse } from 'node:http';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';
import { ApiRequest } from './ApiRequest';
import type { Router } from './Router';
import { readInput } from './readInput';
import { send } from './send';
import { Turns } from './Turns';

const turns = new Turns();

export function addressOf({ url = '/' }: IncomingMessage, { origin }: World): URL {
  if (!URL.canParse(url, origin)) throw new Refusal('This address cannot be read.');
  return new URL(url, origin);
}

/** Answers a request for which there is a route. False when there is none. */
export async function answerRoute(
  router: Router,
  world: World,
  request: IncomingMessage,
  response: ServerResponse,
): Promise<boolean> {
  const address = addressOf(request, world);
  const { method = 'GET' } = request;
  // Browsers ask so whether a page is there.
  const route = router.find(method === 'HEAD' ? 'GET' : method, address.pathname);
  if (!route) return false;
  const api = new ApiRequest(world, route.ids, await readInput(request, address));
  const { key } = api.input;
  const isRead = method === 'GET' || method === 'HEAD';
  const answer = () => {
    if (api.asker && !isRead) world.pace.check(api.asker);
    return route.handle(api);
  };
  await turns.take(api.asker ?? api.input.from);
  const reply = key && !isRead ? world.repeats.once(api.sender, key, answer) : answer();
  await send(request, response, await reply);
  return true;
}
