/*
 * Lets a member trade pearls for cans: one handler writes the page, the other answers its button.
 * The page handler finds the member by the token in the address and writes the words, the price
 * and the balance into the script. The script remembers the balance it last showed and sends it
 * with each press, so openCapsule gets both the member and the count they saw; a request without
 * that count passes undefined. The answer brings the balance to show next, unless it is an error.
 */
import type { Handler } from '../http/ApiRequest';
import { CAPSULE_PRICE, openCapsule } from '../world/pearlMachine';
import { wordsFor } from '../world/words';
import { capsule, htmlPage, post } from './htmlPage';

/**
 * The server fills {0} in the button with the price, while the page's script fills it in balance
 * and won. Each replacement changes the first {0} only, so a text can hold just one.
 */
const words = {
  en: {
    title: 'The pearl machine',
    offer: 'There are cans in every capsule: 5, 50, or even 100.',
    balance: 'You have {0} pearls',
    button: 'Open one for {0} pearls',
    more: 'Come back every day to find some.',
    won: 'You got {0} cans!',
    changed: 'Your pearls have changed. Here is what you have now.',
    failed: 'The machine can’t be reached. Please check your connection and try again.',
  },
  zh: {
    title: '珍珠扭蛋',
    offer: '每顆扭蛋都有罐頭：5 個、50 個，甚至 100 個。',
    balance: '你有 {0} 顆珍珠',
    button: '用 {0} 顆珍珠轉一次',
    more: '每天回來就能收集珍珠。',
    won: '獲得 {0} 個罐頭！',
    changed: '你的珍珠數量變了，這是目前的數量。',
    failed: '無法連線，請檢查網路後再試一次。',
  },
  ko: {
    title: '진주 뽑기',
    offer: '캡슐마다 캔이 들어 있어요. 5캔, 50캔, 어쩌면 100캔!',
    balance: '보유 진주 {0}개',
    button: '진주 {0}개로 뽑기',
    more: '매일 들어오면 모을 수 있어요.',
    won: '{0}캔을 받았어요!',
    changed: '보유 진주가 바뀌었어요. 지금 남은 진주예요.',
    failed: '연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
  },
  ar: {
    title: 'آلة اللؤلؤ',
    offer: 'في كل كبسولة علب: 5 أو 50 أو حتى 100.',
    balance: 'لديك {0} لؤلؤة',
    button: 'افتح كبسولة مقابل {0} لآلئ',
    more: 'عد كل يوم لتجد المزيد.',
    won: 'حصلت على {0} علبة!',
    changed: 'تغيّر عدد لآلئك، وهذا ما لديك الآن.',
    failed: 'يتعذر الوصول إلى الآلة. تحقق من اتصالك وحاول مجددًا.',
  },
};

/** The machine that sells capsules for pearls, to the member whose app opened the page. */
export const pearlPages: Record<string, Handler> = {
  'GET /event/pearl-gacha': (request) => {
    // A token that fits no member leaves this undefined, and the page then starts with 0 pearls.
    // In the script, a lost answer leaves opened as it was, so the next press sends the same
    // capsule string again; any other answer raises it by one. A page loaded at 1000 sends "1000"
    // until an answer arrives, and then "1001".
    const member = request.world.members.withToken(request.text('t'));
    const said = wordsFor(request, words);
    return htmlPage(
      said.title,
      `${capsule}<p role="status">${said.offer}</p><button>${said.button.replace('{0}', String(CAPSULE_PRICE))}</button><p id="balance"></p>`,
      `${post(said.failed)}
      const said = ${JSON.stringify(said)};
      const token = new URL(location.href).searchParams.get('t');
      const button = document.querySelector('button');
      let shown;
      const show = (pearls) => {
        shown = pearls;
        button.disabled = pearls < ${CAPSULE_PRICE};
        const balance = said.balance.replace('{0}', pearls);
        document.querySelector('#balance').textContent = button.disabled ? balance + ' · ' + said.more : balance;
      };
      show(${member?.pearl ?? 0});
      let opened = 0;
      button.onclick = async () => {
        const capsule = String(performance.timeOrigin + opened);
        const wish = { token, pearls: shown };
        const { cans, pearls, error, isLost } = await post(location.pathname + '/open', wish, capsule);
        say(error?.message ?? (cans ? said.won.replace('{0}', cans) : said.changed));
        if (!isLost) opened += 1;
        if (!error) show(pearls);
      };`,
    );
  },
  'POST /event/pearl-gacha/open': ({ me, has, number }) =>
    openCapsule(me, has('pearls') ? number('pearls') : undefined),
};
