import { aboutAt } from './htmlPage';

/** The rules of red envelopes. */
export const envelopePages = aboutAt(['/Web/event/red_envelope/{page}'], 'red-envelope', {
  en: [
    'How raffles work',
    'Put cans into an envelope for everybody in the room. After three minutes the draw begins.',
    'It lasts ten seconds, and the first five get a share. Good luck!',
  ],
  zh: [
    '紅包怎麼玩',
    '把罐頭放進紅包，送給直播間的大家。三分鐘後開搶！',
    '開搶只有十秒，前五名有獎，祝你好運！',
  ],
  ko: [
    '복주머니는 이렇게 해요',
    '방에 있는 모두를 위해 캔을 넣어 주세요. 3분 뒤에 추첨이 시작돼요.',
    '추첨은 10초 동안, 먼저 누른 다섯 명이 나눠 가져요. 행운을 빌어요!',
  ],
});
