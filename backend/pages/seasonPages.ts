import { entryOf } from '@/core/entryOf';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import type { Content } from '../http/Content';
import { posters } from '../seed/posters';
import { guide, listPage, sendToApp } from './htmlPage';
import { moonMarket } from './moonMarket';
import { promPages } from './promPages';
import { translated } from './translated';

/** The posters are drawn in these languages. */
const drawn = { en: 'en', zh: 'tw' } as const;

const picture = (name: string, language: string) =>
  `<img src="/pictures/strip/${name}-${language}.webp" alt="" style="width:100%;border-radius:16px">`;

/** The page behind a campaign's picture. */
export function eventPage(request: ApiRequest): Content | undefined {
  const poster = entryOf(posters, request.id);
  if (!poster) return undefined;
  const [title, line] = poster.words[translated(request, drawn)];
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
    const language = translated(request, drawn);
    const events = Object.entries(posters).filter(([, { isEvent }]) => isEvent);
    return listPage(
      translated(request, { en: 'What is on', zh: '活動總覽' }),
      events
        .map(
          ([name, { words }]) =>
            `<a href="/event/${name}" aria-label="${words[language][0]}">${picture(name, language)}</a>`,
        )
        .join(''),
      tellHeight,
    );
  },
  ...promPages,
  'GET /Web/event/fools_day/': moonMarket,
};
