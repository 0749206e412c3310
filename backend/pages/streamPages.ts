import type { Handler } from '../http/ApiRequest';
import { escapeHtml, htmlPage } from './htmlPage';

const badgeRules = (ending: string, title: string, text: string): [string, Handler] => [
  `GET /live_nov24${ending}/live_nov24${ending}_p1.html`,
  () => htmlPage(title, `<p>${text}</p>`),
];

/** What there is to read about live rooms. */
export const streamPages: Record<string, Handler> = {
  'GET /Web/event/hourly_ranking/': ({ world, text }) => {
    const hosts = world.streams.onAir.map(({ host }) => host).sort((a, b) => b.catnip - a.catnip);
    const rows = hosts.map(
      ({ name, catnip }, place) => `<p>${place + 1} · ${escapeHtml(name ?? '')} · ${catnip}</p>`,
    );
    const title = text('locale').startsWith('zh') ? '小時排行榜' : 'Top hosts of this hour';
    return htmlPage(title, rows.join(''));
  },
  ...Object.fromEntries([
    badgeRules('_en', 'Day by day', 'Stream on five days of a week, and your badge grows.'),
    badgeRules('', '每天開播', '一週開播五天，徽章就會升級。'),
    badgeRules('_kr', '매일 방송하기', '일주일에 5일 방송하면 배지가 자라요.'),
  ]),
};
