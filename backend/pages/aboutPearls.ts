import type { Handler } from '../http/ApiRequest';
import { about } from './htmlPage';

/** The use of pearls, in the languages that have a page of their own. */
export const aboutPearls: Record<string, Handler> = {
  'GET /olpearl_en/olpearl_en.html': about(
    'oyster',
    'What are Pearls?',
    'You find them by coming back every day. They open capsules in the pearl machine, where cans are waiting, and likes can be had for them in live rooms.',
  ),
  'GET /olpearl_tw/olpearl_tw_p1.html': about(
    'oyster',
    '珍珠是什麼？',
    '每天回來就能收集珍珠，可以用來轉珍珠扭蛋機贏罐頭，也能在直播間換讚。',
  ),
  'GET /olpearl_kr/olpearl_kr.html': about(
    'oyster',
    '진주가 뭔가요?',
    '매일 들어오면 모을 수 있어요. 진주 캡슐 뽑기에서 캔을 뽑거나, 라이브 방에서 좋아요로 바꿀 수 있어요.',
  ),
};
