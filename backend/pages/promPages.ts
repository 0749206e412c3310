/*
 * Shows two pages of a prom: an invitation with a code to copy, and a confirmation for those who
 * joined. Both place the same styled pair of faces beside their words, which wordsFor picks for
 * the request. Neither handler looks up a member, so the address alone decides which page appears.
 */
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { PROM_CODE } from '../world/season';
import { wordsFor } from '../world/words';
import { face, htmlPage } from './htmlPage';

const words = {
  en: {
    invitation: 'One evening, one partner, one long talk',
    code: 'The code of your school',
    joined: 'You are on the list',
    next: 'We look for your date. You will hear from us here.',
  },
  zh: {
    invitation: '一個晚上，一位舞伴，聊個盡興',
    code: '你學校的代碼',
    joined: '你在名單上了',
    next: '我們正在為你找舞伴，有消息會在這裡告訴你。',
  },
  ko: {
    invitation: '하룻밤, 한 사람, 긴 이야기',
    code: '우리 학교 코드',
    joined: '명단에 올랐어요',
    next: '파트너를 찾고 있어요. 소식은 여기에서 알려 드릴게요.',
  },
  ar: {
    invitation: 'أمسية واحدة، شريك واحد، وحديث طويل',
    code: 'رمز مدرستك',
    joined: 'أنت على القائمة',
    next: 'نبحث لك عن شريك الأمسية، وسنخبرك هنا.',
  },
};

/**
 * The order of -1 moves the faces ahead of the elements beside them, though the markup has them
 * later. The negative margin cancels the sideways padding, so the dusk background spreads while
 * only 80 − 56 = 24px above and below take up room.
 */
const couple = `<style>
  h1 { font-size: 28px; line-height: 36px; }
  .couple { order: -1; justify-self: center; display: flex; margin: -56px; padding: 80px 56px; background: var(--dusk); }
  .couple .face { width: 112px; height: 112px; margin: 0 -8px; }
  .code { display: grid; gap: 4px; margin-top: 12px; padding: 16px; }
  .code b { color: var(--strong); font-size: 28px; line-height: 36px; letter-spacing: 4px; user-select: all; }
</style>
<div class="couple">${face('/drawn/face_woman9@3x.png')}${face('/drawn/face_man1@3x.png')}</div>`;

/** The tab of the prom, before and after a member has joined. */
export const promPages: Record<string, Handler> = {
  'GET /Web/event/prom/': (request: ApiRequest) => {
    const { invitation, code } = wordsFor(request, words);
    // The direction is fixed so that the code keeps its order among Arabic words too.
    return htmlPage(
      invitation,
      `${couple}<p class="card code"><small>${code}</small><b dir="ltr">${PROM_CODE}</b></p>`,
    );
  },
  'GET /Web/event/prom/joined.html': (request: ApiRequest) => {
    const { joined, next } = wordsFor(request, words);
    return htmlPage(joined, `${couple}<p>${next}</p>`);
  },
};
