/*
 * Gathers the routes about streaming: an hourly ranking and two sets of rules. The rules come from
 * aboutAt as records of handlers, which are spread beside the ranking's own route.
 */
import type { Handler } from '../http/ApiRequest';
import { hourlyRanking } from './hourlyRanking';
import { aboutAt } from './htmlPage';

/**
 * Each region gives one address, such as /pk_tw/pk_tw_p1.html, and all of them share these words.
 */
const contestRules = aboutAt(
  ['en', 'tw', 'kr', 'arab'].map((region) => `/pk_${region}/pk_${region}_p1.html`),
  'crossed-swords',
  {
    en: [
      'Two hosts, one stage',
      'For three minutes the gifts of both rooms are counted. Whoever was given more has won.',
    ],
    zh: ['雙人 PK', '三分鐘內計算兩個直播間收到的禮物，收到較多的直播主獲勝。'],
    ko: ['방송 PK', '3분 동안 두 방의 선물을 세고, 더 많이 받은 스트리머가 이겨요.'],
    ar: ['مضيفان على مسرح واحد', 'تُحسب هدايا الغرفتين لثلاث دقائق، والفائز من نال أكثر.'],
  },
);

/**
 * The empty ending stands for the address without a suffix, /live_nov24/live_nov24_p1.html.
 */
const badgeRules = aboutAt(
  ['', '_en', '_kr'].map((ending) => `/live_nov24${ending}/live_nov24${ending}_p1.html`),
  'candle',
  {
    en: [
      'Day by day',
      'Stream on five days of a week, and your badge grows. After a week with fewer days it begins anew.',
    ],
    zh: ['每天開播', '一週開播五天，徽章就會升級。若有一週不到五天，徽章會重新開始。'],
    ko: [
      '매일 방송하기',
      '일주일에 5일 방송하면 배지가 업그레이드돼요. 5일이 안 되는 주가 있으면 처음부터 다시 시작해요.',
    ],
  },
);

export const streamPages: Record<string, Handler> = {
  'GET /Web/event/hourly_ranking/': hourlyRanking,
  ...contestRules,
  ...badgeRules,
};
