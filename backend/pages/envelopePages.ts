import type { Handler } from '../http/ApiRequest';
import { htmlPage } from './htmlPage';

const english = () =>
  htmlPage(
    'How raffles work',
    `<p>Put cans into an envelope for everybody in the room. After three minutes the draw begins.</p>
    <p>It lasts ten seconds, and the first five get a share. Good luck!</p>`,
  );
const chinese = () =>
  htmlPage(
    '紅包怎麼玩',
    '<p>把罐頭放進紅包，送給直播間的大家。三分鐘後開搶！</p><p>開搶只有十秒，前五名有獎，祝你好運！</p>',
  );

/** The rules of red envelopes. */
export const envelopePages: Record<string, Handler> = {
  'GET /Web/event/red_envelope/{page}': english,
  'GET /Web/event/red_envelope/tw.html': chinese,
  'GET /Web/event/red_envelope/hk.html': chinese,
};
