/*
 * Builds the page of a single campaign and gathers the routes of the yearly events. Both draw on
 * posters: eventPage finds one by the request's id, and the schedule lists those marked isEvent,
 * each linking to /event/ and its key.
 */
import { entryOf } from '@/core/entryOf';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import type { Content } from '../http/Content';
import { posters } from '../seed/posters';
import { languageFor, wordsFor } from '../world/words';
import { guide, listPage, sendToApp } from './htmlPage';
import { moonMarket } from './moonMarket';
import { promPages } from './promPages';

/**
 * The alt text is empty because the link around the picture carries the poster's title as its
 * label.
 */
const picture = (name: string, language: string) =>
  `<img src="/pictures/strip/${name}-${language}.webp" alt="" style="width:100%;border-radius:16px">`;

/** The page behind a campaign's picture. */
export function eventPage(request: ApiRequest): Content | undefined {
  const poster = entryOf(posters, request.id);
  // An unknown id gives undefined instead of a refusal, so the caller has to deal with it.
  if (!poster) return undefined;
  const [title, line] = wordsFor(request, poster.words);
  return guide(poster.thing, title, line);
}

/** In the list of live rooms the page is as high as its content. The app adds 64 points to the height. */
const tellHeight = `${sendToApp}
  const shown = document.querySelector('main');
  new ResizeObserver(() => {
    const scrollHeight = Math.ceil(shown.getBoundingClientRect().bottom + scrollY) - 32;
    sendToApp(JSON.stringify({ scrollHeight }), '*');
  }).observe(shown);`;

/** The pages of yearly events. */
export const seasonPages: Record<string, Handler> = {
  'GET /Web/event/schedule/index.html': (request) => {
    const events = Object.entries(posters).filter(([, { isEvent }]) => isEvent);
    // The script in tellHeight reports again whenever main changes its size. A lower edge at 500
    // after scrolling by 100 gives 500 + 100 − 32 = 568, so scrolling does not alter the result.
    return listPage(
      wordsFor(request, { en: 'What is on', zh: '活動總覽', ko: '진행 중인 이벤트' }),
      events
        .map(
          ([name, { words }]) =>
            `<a href="/event/${name}" aria-label="${wordsFor(request, words)[0]}">${picture(name, languageFor(request))}</a>`,
        )
        .join(''),
      tellHeight,
    );
  },
  ...promPages,
  'GET /Web/event/fools_day/': moonMarket,
};
