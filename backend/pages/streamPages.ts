import type { Handler } from '../http/ApiRequest';
import { hourlyRanking } from './hourlyRanking';
import { about } from './htmlPage';

const contestRules = (region: string, title: string, text: string): [string, Handler] => [
  `GET /pk_${region}/pk_${region}_p1.html`,
  about('crossed-swords', title, text),
];

const badgeRules = (ending: string, title: string, text: string): [string, Handler] => [
  `GET /live_nov24${ending}/live_nov24${ending}_p1.html`,
  about('candle', title, text),
];

export const streamPages: Record<string, Handler> = {
  'GET /Web/event/hourly_ranking/': hourlyRanking,
  ...Object.fromEntries([
    contestRules(
      'en',
      'Two hosts, one stage',
      'For three minutes the gifts of both rooms are counted. Whoever was given more has won.',
    ),
    contestRules('tw', '雙人 PK', '三分鐘內計算兩個直播間收到的禮物，收到較多的主播獲勝。'),
    contestRules('kr', '방송 대결', '3분 동안 두 방의 선물을 세고, 더 많이 받은 호스트가 이겨요.'),
    contestRules(
      'arab',
      'مضيفان على مسرح واحد',
      'تُحسب هدايا الغرفتين لثلاث دقائق، والفائز من نال أكثر.',
    ),
    badgeRules('_en', 'Day by day', 'Stream on five days of a week, and your badge grows.'),
    badgeRules('', '每天開播', '一週開播五天，徽章就會升級。'),
    badgeRules('_kr', '매일 방송하기', '일주일에 5일 방송하면 배지가 자라요.'),
  ]),
};
