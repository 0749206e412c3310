import type { Handler } from '../http/ApiRequest';
import { about } from './htmlPage';

const english = about(
  'red-envelope',
  'How raffles work',
  'Put cans into an envelope for everybody in the room. After three minutes the draw begins.',
  'It lasts ten seconds, and the first five get a share. Good luck!',
);
const chinese = about(
  'red-envelope',
  '紅包怎麼玩',
  '把罐頭放進紅包，送給直播間的大家。三分鐘後開搶！',
  '開搶只有十秒，前五名有獎，祝你好運！',
);

/** The rules of red envelopes. */
export const envelopePages: Record<string, Handler> = {
  'GET /Web/event/red_envelope/{page}': english,
  'GET /Web/event/red_envelope/tw.html': chinese,
  'GET /Web/event/red_envelope/hk.html': chinese,
};
