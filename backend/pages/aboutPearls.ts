import { aboutAt } from './htmlPage';

/** The use of pearls. */
export const aboutPearls = aboutAt(
  ['/olpearl_en/olpearl_en.html', '/olpearl_tw/olpearl_tw_p1.html', '/olpearl_kr/olpearl_kr.html'],
  'oyster',
  {
    en: [
      'What are Pearls?',
      'You find them by coming back every day. They open capsules in the pearl machine, where cans are waiting, and likes can be had for them in live rooms.',
    ],
    zh: ['珍珠是什麼？', '每天回來就能收集珍珠，可以用來轉珍珠扭蛋贏罐頭，也能在直播間換讚。'],
    ko: [
      '진주가 뭔가요?',
      '매일 들어오면 모을 수 있어요. 진주 뽑기에서 캔을 뽑거나, 라이브 방에서 좋아요로 바꿀 수 있어요.',
    ],
  },
);
