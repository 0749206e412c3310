/*
 * Gathers the handlers of the pages into one table, keyed by method and path. Tables from the
 * other modules are spread in first, then come the pages written here, and where two share a key
 * the later one counts. Many of the pages here only show fixed words, by about or aboutAt; the
 * others look something up in the world or carry a script. The value of a path's placeholder
 * reaches a handler as request.id, whether the path calls it name, id or code.
 */
import type { Handler } from '../http/ApiRequest';
import { shownFace } from '../world/Member';
import { say, wordsFor } from '../world/words';
import { aboutPearls } from './aboutPearls';
import { accountPages } from './accountPages';
import { clanPages } from './clanPages';
import { envelopePages } from './envelopePages';
import { galleryPages } from './galleryPages';
import { gamePages } from './gamePages';
import { giftCardPages } from './giftCardPages';
import { guidePages } from './guides';
import { about, aboutAt, escapeHtml, face, htmlPage, sendToApp } from './htmlPage';
import { pearlPages } from './pearlPages';
import { eventPage, seasonPages } from './seasonPages';
import { streamPages } from './streamPages';
import { verificationPages } from './verificationPages';

/** The messages that event pages send to the app, and the buttons that send them. */
const eventMessages = `[
  twiceEncoded({ form: { type: 'submit_form', data: [{ value: 'Yes' }] } }),
  'school_petition',
  'school_match/Riverside University',
  twiceEncoded({ action: 'event_share_link', url: location.href, isReactNativeWebView: true }),
  'show_event_schedule',
  twiceEncoded({ isOrlemLiveCampaign: true, id: 109 }),
]`;
/**
 * The order has to match eventMessages, as the script pairs the two by position: place 2 is School
 * and sends school_match/Riverside University. Leaving out a label or a message on one side would
 * shift or empty the buttons.
 */
const eventButtons = {
  en: ['Survey', 'Petition', 'School', 'Share', 'Schedule', 'Live room'],
  zh: ['問卷', '連署', '學校', '分享', '活動總覽', '直播間'],
  ko: ['설문', '서명', '학교', '공유', '일정', '라이브 방'],
};

/**
 * The title for the event called survey; other events without a page of their own get the next
 * one.
 */
const howWasIt = say('How was it?', '感覺如何？', '어땠어요?');
const anEvent = say('An event', '活動', '이벤트');
const eachButton = say(
  'Each button sends one message to the app.',
  '每個按鈕會傳送一則訊息給 App。',
  '버튼마다 앱에 메시지 하나를 보내요.',
);
const onAir = say('On air', '直播中', '방송 중');

const opened = {
  en: { opening: 'Opening the app …', now: 'Open it now' },
  zh: { opening: '正在開啟 App…', now: '立即開啟' },
  ko: { opening: '앱을 여는 중…', now: '지금 열기' },
};

/** The pages that the app shows in its browser, and those of the world outside. */
export const pages: Record<string, Handler> = {
  ...aboutPearls,
  ...accountPages,
  ...clanPages,
  ...envelopePages,
  ...galleryPages,
  ...gamePages,
  ...giftCardPages,
  ...guidePages,
  ...pearlPages,
  ...seasonPages,
  ...streamPages,
  ...verificationPages,
  ...aboutAt(
    ['/Web/system_maintenance/503_en.html', '/Web/system_maintenance/503_tw.html'],
    'broom',
    {
      en: [
        'We are tidying up',
        'Orlem is closed for a short while. Please come back in a few minutes.',
      ],
      zh: ['系統維護中', 'Orlem 正在整理，請過幾分鐘再回來。'],
      ko: ['잠시 점검 중이에요', 'Orlem을 정리하고 있어요. 몇 분 뒤에 다시 와 주세요.'],
    },
  ),

  'GET /event/{name}': (request) =>
    eventPage(request) ??
    htmlPage(
      wordsFor(request, request.id === 'survey' ? howWasIt : anEvent),
      `<p>${wordsFor(request, eachButton)}</p>`,
      `${sendToApp}
      const names = ${JSON.stringify(wordsFor(request, eventButtons))};
      for (const [place, text] of ${eventMessages}.entries()) {
        const button = document.createElement('button');
        button.textContent = names[place];
        // Nothing in these messages is secret, and the page may stand on another host than the app.
        button.onclick = () => sendToApp(text, '*');
        document.querySelector('main').append(button);
      }`,
    ),
  'GET /forum/{id}': ({ world, id }) => {
    // A name that is missing becomes an empty title. The title of the post is escaped here, since
    // htmlPage puts the body in as it is; its own title it escapes itself.
    const { author, title } = world.forum.withId(id);
    return htmlPage(
      author.name ?? '',
      `${face(shownFace(author), 'head')}<p>${escapeHtml(title)}</p>`,
    );
  },
  ...aboutAt(
    ['/Web/event/vip_customized_gift/en.html', '/Web/event/vip_customized_gift/tw.html'],
    'artist-palette',
    {
      en: ['A gift of your own', 'From Almighty on, a gift is drawn for you. Tell us your idea.'],
      zh: ['專屬你的禮物', '成為全能者後，我們會為你畫一份專屬禮物，告訴我們你的想法吧。'],
      ko: ['나만의 선물', '전능자부터는 나만의 선물을 그려 드려요. 아이디어를 들려주세요.'],
    },
  ),
  'GET /Web/tutorial/exchange/register_email_kr.html': about('envelope', {
    en: [
      'Become an official streamer',
      'Apply by e-mail: write your name and your member number, and we will answer you.',
    ],
    zh: ['成為官方直播主', '請用電子郵件申請，寫上名字和會員編號，我們確認後會回信給你。'],
    ko: [
      '파트너 스트리머 지원하기',
      '이메일로 신청해 주세요. 이름과 회원 번호를 적어 보내시면 확인 후 답장을 드려요.',
    ],
  }),
  'GET /lives-ol/{id}': (request) => {
    const { world, id } = request;
    // The remainder keeps the place within the list, so large ids find a host too: with 10
    // members, id 23 takes the one at index 3. A word instead of a number gives NaN, which slice
    // reads as 0, the first member.
    const [host] = world.members.all.slice(Number(id) % world.members.all.length);
    const tune = host && world.files.hum(host, 4).asset?.url;
    return htmlPage(
      wordsFor(request, onAir),
      `<audio controls autoplay loop src="${tune}"></audio>`,
    );
  },
  'GET /friendship_safety': about('shield', {
    en: [
      'Safety among strangers',
      'Never send money to somebody you have not met.',
      'If something feels wrong, report and block them.',
    ],
    zh: ['交友安全中心', '不要匯款給沒見過面的人。', '覺得不對勁，就檢舉並封鎖對方。'],
    ko: [
      '안전한 만남',
      '만난 적 없는 사람에게 돈을 보내지 마세요.',
      '이상하다고 느껴지면 신고하고 차단하세요.',
    ],
  }),

  // A shared link outside the app opens the app with it.
  'GET /applinks/{code}': (request) => {
    const { world, id } = request;
    const { opening, now } = wordsFor(request, opened);
    // The shared address is encoded whole, so that its own slashes, question marks and ampersands
    // stay inside the one parameter link.
    const address = `/?link=${encodeURIComponent(world.files.address(`/applinks/${id}`))}`;
    // The script goes on at once, and replace keeps this page out of the history, so that going
    // back does not open the app again. The link does the same by hand where the script does not.
    // The address is escaped for the attribute and quoted by JSON.stringify for the script.
    return htmlPage(
      opening,
      `<a href="${escapeHtml(address)}">${now}</a>`,
      `location.replace(${JSON.stringify(address)});`,
    );
  },
  'GET /members': about('speech-balloon', {
    en: ['The members’ group', 'Here members would meet in a chat of their own.'],
    zh: ['會員群組', '會員在這裡有自己的聊天室。'],
    ko: ['회원 모임', '회원들이 따로 모여 이야기하는 곳이에요.'],
  }),
  'GET /store/ios': about('mobile-phone', {
    en: ['App Store', 'Here the store would show Orlem.'],
    zh: ['App Store', '商店會在這裡顯示 Orlem。'],
    ko: ['App Store', '스토어가 여기에서 Orlem을 보여 줘요.'],
  }),
  'GET /fanpage': about('cat-face', {
    en: ['Orlem’s page', 'Here our page would be.'],
    zh: ['Orlem 粉絲專頁', '我們的專頁會在這裡。'],
    ko: ['Orlem 페이지', '여기에 저희 페이지가 있을 거예요.'],
  }),
};
