import { entryOf } from '@/core/entryOf';
import { CHINESE } from '@/core/session/regions';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import type { Content } from '../http/Content';
import { posters } from '../seed/posters';
import { guide, listPage, sendToApp } from './htmlPage';
import { moonMarket } from './moonMarket';
import { promPages } from './promPages';

/** In the language that the member likes best, or that the address asks for. */
const languageOf = ({ world, text, number }: ApiRequest) =>
  (number('favor_language') || world.members.withToken(text('t'))?.favor_languages[0]) === CHINESE
    ? 'tw'
    : 'en';

const picture = (name: string, language: string) =>
  `<img src="/pictures/strip/${name}-${language}.webp" alt="" style="width:100%;border-radius:16px">`;

/** What a campaign's picture leads to. */
export function eventPage(request: ApiRequest): Content | undefined {
  const language = languageOf(request);
  const poster = entryOf(posters, request.id);
  if (!poster) return undefined;
  const [title, line] = poster.words[language];
  return guide(poster.thing, title, line);
}

/** Among the live rooms the page is as high as what it shows. The app adds 64 points to what it hears. */
const tellHeight = `${sendToApp}
  const shown = document.querySelector('main');
  new ResizeObserver(() => {
    const scrollHeight = Math.ceil(shown.getBoundingClientRect().bottom + scrollY) - 32;
    sendToApp(JSON.stringify({ scrollHeight }), '*');
  }).observe(shown);`;

/** The pages of what comes round once a year. */
export const seasonPages: Record<string, Handler> = {
  'GET /Web/event/schedule/index.html': (request) => {
    const language = languageOf(request);
    const events = Object.entries(posters).filter(([, { isEvent }]) => isEvent);
    return listPage(
      language === 'tw' ? '活動總覽' : 'What is on',
      events
        .map(
          ([name, { words }]) =>
            `<a href="/event/${name}?favor_language=${language === 'tw' ? CHINESE : 1}" aria-label="${words[language]?.[0]}">${picture(name, language)}</a>`,
        )
        .join(''),
      tellHeight,
    );
  },
  ...promPages,
  'GET /Web/event/fools_day/': moonMarket,
};
