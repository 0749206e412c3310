import type { IncomingMessage, ServerResponse } from 'node:http';
import { Refusal } from '../world/Refusal';
import { unreadable } from '../world/refusals';
import type { World } from '../world/World';
import { ApiRequest } from './ApiRequest';
import { placeOf } from './placeOf';
import type { Router } from './Router';
import { readInput } from './readInput';
import { send } from './send';
import { turns } from './Turns';

export function addressOf({ url = '/' }: IncomingMessage, { origin }: World): URL {
  if (!URL.canParse(url, origin)) throw unreadable();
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
  const from = placeOf(request, world);
  const api = new ApiRequest(world, route.ids, await readInput(request, address, from));
  const { key } = api.input;
  const isRead = method === 'GET' || method === 'HEAD';
  const answer = () => {
    const { asker } = api;
    // What is told to a member later has the language in which their app has asked last.
    if (asker && api.has('locale')) asker.language = api.language;
    if (asker && api.country) world.days.hear(asker, api.country);
    if (asker && !isRead) world.pace.check(asker);
    return route.handle(api);
  };
  await turns.take(api.asker ?? api.input.from);
  const reply = async () =>
    key && !isRead ? world.repeats.once(api.sender, key, answer) : answer();
  const refuse = (error: unknown) => {
    if (error instanceof Refusal) return error.toldTo(api);
    throw error;
  };
  await send(request, response, await reply().catch(refuse));
  return true;
}
