/*
 * Explains clans on plain pages and lets a member draw pearls from a machine once it is their
 * turn. Opening the machine only looks up the member and chooses between offer and refusal. The
 * draw itself happens when the page's button posts to `/ol_clan/draw`, which answers with the
 * number of pearls for the page to show.
 */
import type { ApiRequest, Handler } from '../http/ApiRequest';
import { draw, mayDraw } from '../world/clanDraw';
import { wordsFor } from '../world/words';
import { aboutAt, capsule, htmlPage, post } from './htmlPage';

/**
 * Each language needs the same keys. The `{0}` in `won` is filled in by the browser, since the
 * number is known only after the draw.
 */
const machineWords = {
  en: {
    title: 'The clan’s capsule machine',
    offer: 'One capsule a day for everybody in the clan.',
    button: 'Turn the handle',
    won: 'You got {0} pearls!',
    tomorrow: 'Come back tomorrow for another capsule.',
    failed: 'The machine can’t be reached. Please check your connection and try again.',
  },
  zh: {
    title: '家族扭蛋',
    offer: '家族成員每天可以轉一顆扭蛋。',
    button: '轉一下',
    won: '獲得 {0} 顆珍珠！',
    tomorrow: '今天轉過了，明天再來吧。',
    failed: '無法連線，請檢查網路後再試一次。',
  },
  ko: {
    title: '클랜 뽑기',
    offer: '클랜 멤버라면 하루에 한 번 뽑을 수 있어요.',
    button: '뽑기',
    won: '진주 {0}개를 받았어요!',
    tomorrow: '오늘은 이미 뽑았어요. 내일 또 오세요.',
    failed: '연결할 수 없어요. 네트워크를 확인하고 다시 시도해 주세요.',
  },
};

/** The machine gives its prize to the member whose app opened the page. */
const machine = (request: ApiRequest) => {
  // All three addresses share this handler, which does not look at the region in the path itself
  // but leaves the language to `wordsFor`.
  const { title, offer, button, won, tomorrow, failed } = wordsFor(request, machineWords);
  const { world, text } = request;
  const member = world.members.withToken(text('t'));
  // A token that belongs to nobody is no error here: the page then shows the words for tomorrow
  // and has no button, just as for a member who may not draw.
  const isOpen = member !== undefined && mayDraw(world, member);
  // The script does nothing without a button. `visit` stays the same for as long as the page is
  // loaded, so repeated clicks send the same value. An error's message is shown before the prize;
  // with 5 pearls the English page says "You got 5 pearls!". The button goes after any answer
  // except one marked `isLost`, where the member can try again.
  return htmlPage(
    title,
    `${capsule}<p role="status">${isOpen ? offer : tomorrow}</p>${isOpen ? `<button>${button}</button>` : ''}`,
    `${post(failed)}
      const button = document.querySelector('button');
      const token = new URL(location.href).searchParams.get('t');
      const visit = String(performance.timeOrigin);
      if (button) button.onclick = async () => {
        const { pearls, error, isLost } = await post('/ol_clan/draw', { token }, visit);
        say(error?.message ?? ${JSON.stringify(won)}.replace('{0}', pearls));
        if (!isLost) button.remove();
      };`,
  );
};

/** How clans work, and the machine whose capsules their members open. */
export const clanPages: Record<string, Handler> = {
  ...aboutAt(
    ['en', 'tw', 'kr'].map((region) => `/family_${region}/family_${region}_1.html`),
    'castle',
    {
      en: [
        'Together in a clan',
        'A clan is a circle of up to 30 members with a chat of its own.',
        'Whatever you donate, and every gift you give, counts as activity. With enough of it your leader can raise the clan.',
        'The activity of a week decides which badge everybody wears in the next one.',
        'From level 10 on you can found a clan yourself.',
      ],
      zh: [
        '一起加入家族',
        '家族最多 30 人，有自己的聊天室。',
        '捐獻罐頭和送禮物都會增加活躍值，達到門檻後，族長就能升級家族。',
        '每週的活躍值，決定下週大家配戴的徽章。',
        '等級 10 以上，就能創建自己的家族。',
      ],
      ko: [
        '클랜에서 함께해요',
        '클랜은 최대 30명이 함께하는 모임이에요. 전용 채팅방도 있어요.',
        '캔을 기부하거나 선물을 보내면 활동 점수가 쌓이고, 충분히 모이면 클랜장이 클랜 레벨을 올릴 수 있어요.',
        '한 주의 활동 점수로 다음 주 배지가 정해져요.',
        '레벨 10부터 클랜을 만들 수 있어요.',
      ],
    },
  ),
  'GET /ol_clan_en/clan_gashapon_en.html': machine,
  'GET /ol_clan/clan_gashapon_tw.html': machine,
  'GET /ol_clan_kr/clan_gashapon_kr.html': machine,
  'POST /ol_clan/draw': ({ world, me }) => ({ pearls: draw(world, me) }),
};
