import { entryOf } from '@/core/entryOf';
import { CHINESE } from '@/core/session/regions';
import type { ApiRequest, Handler } from '../http/ApiRequest';
import type { Content } from '../http/Content';
import { posters } from '../seed/posters';
import { emblem, htmlPage, sendToApp } from './htmlPage';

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
  return htmlPage(title, `${emblem(poster.thing)}<p>${line}</p>`);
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
    return htmlPage(
      language === 'tw' ? '活動總覽' : 'What is on',
      // It also stands below a banner, where a list begins at once, as wide as that.
      `<style>body { align-content: start; padding: 16px; }</style>${events
        .map(
          ([name, { words }]) =>
            `<a href="/event/${name}?favor_language=${language === 'tw' ? CHINESE : 1}" aria-label="${words[language]?.[0]}">${picture(name, language)}</a>`,
        )
        .join('')}`,
      tellHeight,
    );
  },
  'GET /Web/event/prom/': () =>
    htmlPage(
      'The prom',
      '<p>One evening, one partner, one long talk. Join with the code of your school: yours is PROM27.</p>',
    ),
  'GET /Web/event/prom/joined.html': () =>
    htmlPage('You are on the list', '<p>We look for your date. You will hear from us here.</p>'),
  'GET /Web/event/compensation/': () =>
    htmlPage(
      'We owe you something',
      '<p>For some days purchases on Android came late. Take 100 cans with our apologies.</p>',
    ),
  'GET /Web/event/fools_day/': ({ text }) =>
    htmlPage(
      'Buy the moon',
      `<p>It is for sale, and 100 of you are enough. You have ${Number(text('cans')) || 0} cans.</p><button>Sponsor with 100 cans</button>`,
      // It is no secret that somebody wants the moon.
      `${sendToApp} document.querySelector('button').onclick = () => sendToApp('fundraising_check', '*');`,
    ),
};
