import type { Handler } from '../http/ApiRequest';
import { shownFace } from '../world/Member';
import { aboutPearls } from './aboutPearls';
import { accountPages } from './accountPages';
import { clanPages } from './clanPages';
import { envelopePages } from './envelopePages';
import { galleryPages } from './galleryPages';
import { gamePages } from './gamePages';
import { giftCardPages } from './giftCardPages';
import { guidePages } from './guides';
import { about, escapeHtml, face, htmlPage, sendToApp } from './htmlPage';
import { pearlPages } from './pearlPages';
import { eventPage, seasonPages } from './seasonPages';
import { streamPages } from './streamPages';

/** The messages that event pages send to the app; the first word of each is its button. */
const eventMessages = `{
  Survey: twiceEncoded({ form: { type: 'submit_form', data: [{ value: 'Yes' }] } }),
  Petition: 'school_petition',
  School: 'school_match/Riverside University',
  Share: twiceEncoded({ action: 'event_share_link', url: location.href, isReactNativeWebView: true }),
  Schedule: 'show_event_schedule',
  'Live room': twiceEncoded({ isOrlemLiveCampaign: true, id: 109 }),
}`;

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
  'GET /Web/system_maintenance/503_en.html': about(
    'broom',
    'We are tidying up',
    'Orlem is closed for a short while. Please come back in a few minutes.',
  ),
  'GET /Web/system_maintenance/503_tw.html': about(
    'broom',
    '系統維護中',
    'Orlem 正在整理，請過幾分鐘再回來。',
  ),

  'GET /event/{name}': (request) =>
    eventPage(request) ??
    htmlPage(
      request.id === 'survey' ? 'How was it?' : 'An event',
      '<p>Each button sends one message to the app.</p>',
      `${sendToApp}
      for (const [name, text] of Object.entries(${eventMessages})) {
        const button = document.createElement('button');
        button.textContent = name;
        // Nothing in these messages is secret, and the page may stand on another host than the app.
        button.onclick = () => sendToApp(text, '*');
        document.querySelector('main').append(button);
      }`,
    ),
  'GET /forum/{id}': ({ world, id }) => {
    const { author, title } = world.forum.withId(id);
    return htmlPage(
      author.name ?? '',
      `${face(shownFace(author), 'head')}<p>${escapeHtml(title)}</p>`,
    );
  },
  'GET /Web/event/vip_customized_gift/en.html': about(
    'artist-palette',
    'A gift of your own',
    'From Almighty on, a gift is drawn for you. Tell us your idea.',
  ),
  'GET /Web/event/vip_customized_gift/tw.html': about(
    'artist-palette',
    '專屬你的禮物',
    '成為全能者後，我們會為你畫一份專屬禮物，告訴我們你的想法吧。',
  ),
  'GET /Web/tutorial/exchange/register_email_kr.html': about(
    'envelope',
    '공식 스트리머 신청',
    '이메일로 신청해 주세요. 이름과 회원 번호를 적어 보내시면 확인 후 답장을 드려요.',
  ),
  'GET /lives-ol/{id}': ({ world, id }) => {
    const [host] = world.members.all.slice(Number(id) % world.members.all.length);
    const tune = host && world.files.hum(host, 4).asset?.url;
    return htmlPage('On air', `<audio controls autoplay loop src="${tune}"></audio>`);
  },
  'GET /identity-verification': about(
    'identification-card',
    'Who are you?',
    'Here members would show a document with their picture.',
  ),

  'GET /upgrade-verification': about(
    'identification-card',
    '升級驗證',
    '在這裡，會員可以申請更高等級的驗證。',
  ),
  'GET /friendship_safety': about(
    'shield',
    '交友安全中心',
    '不要匯款給沒見過面的人。',
    '覺得不對勁，就檢舉並封鎖對方。',
  ),

  // A shared link outside the app opens the app with it.
  'GET /applinks/{code}': ({ world, id }) => {
    const address = `/?link=${encodeURIComponent(world.files.address(`/applinks/${id}`))}`;
    return htmlPage(
      'Orlem',
      `<p>Opening the app …</p><a href="${escapeHtml(address)}">Open it now</a>`,
      `location.replace(${JSON.stringify(address)});`,
    );
  },
  'GET /members': about(
    'speech-balloon',
    'The members’ group',
    'Here members would meet in a chat of their own.',
  ),
  'GET /store/ios': about('mobile-phone', 'App Store', 'Here the store would show Orlem.'),
  'GET /fanpage': about('cat-face', 'Orlem’s page', 'Here our page would be.'),
};
