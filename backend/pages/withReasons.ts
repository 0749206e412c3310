import type { ApiRequest, Handler } from '../http/ApiRequest';
import { Refusal } from '../world/Refusal';
import { wordsFor } from '../world/words';
import { emblem, htmlPage } from './htmlPage';

const sadCat = emblem('', '/drawn/img_dialog_wait_too_long_sad@3x.png');

const readable = (handle: Handler) => async (request: ApiRequest) => {
  try {
    return await handle(request);
  } catch (error) {
    if (error instanceof Refusal) return htmlPage(wordsFor(request, error.words), sadCat);
    throw error;
  }
};

/** A refused page is replaced by one with the reason. Requests by the pages' own scripts still get a record. */
export const withReasons = (pages: Readonly<Record<string, Handler>>): Record<string, Handler> =>
  Object.fromEntries(
    Object.entries(pages).map(([route, handle]) => [
      route,
      route.startsWith('GET') ? readable(handle) : handle,
    ]),
  );
