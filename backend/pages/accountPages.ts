/*
 * Answers the frequent questions of each language at an address of its own and joins them, with
 * the survey, into one table of routes. The language keys of the texts become the addresses, so a
 * further language in that table gets its page without other changes. These handlers ignore the
 * request: the address alone decides which language is shown.
 */
import type { Handler } from '../http/ApiRequest';
import { listPage, row } from './htmlPage';
import { survey } from './survey';

/** Frequent questions by language: who hears members, what cans are for, and what to do about rude ones. */
const questions = {
  en: [
    'Frequent questions',
    [
      'Who can hear me?',
      'In a call only the person you talk to, in a live room everybody there. Calls with a new match can be recorded.',
    ],
    ['What are cans for?', 'They pay for calls with hosts, for gifts and for paid posts.'],
    [
      'Somebody was rude. What now?',
      'Report or block them on their profile. They are not told of a report, but see at once that you have blocked them.',
    ],
  ],
  zh: [
    '常見問題',
    [
      '誰聽得到我說話？',
      '通話時只有對方，在直播間則是在場的所有人。和新配對對象的通話可能會被錄音。',
    ],
    ['罐頭可以做什麼？', '可以和精選用戶通話、送禮物，也可以解鎖付費貼文。'],
    [
      '有人很沒禮貌，怎麼辦？',
      '到對方的個人頁面檢舉或封鎖。對方不會知道被檢舉，但會馬上看到自己被封鎖。',
    ],
  ],
  ko: [
    '자주 묻는 질문',
    [
      '누가 제 목소리를 듣나요?',
      '통화에서는 상대방만, 라이브 방에서는 방에 있는 모두가 들어요. 새로 매칭된 상대와의 통화는 녹음될 수 있어요.',
    ],
    ['캔은 어디에 쓰나요?', '셀렉트 회원과의 통화, 선물, 유료 글에 쓸 수 있어요.'],
    [
      '무례한 사람을 만났어요.',
      '프로필에서 신고하거나 차단하세요. 신고한 사실은 알려지지 않지만, 차단하면 상대가 바로 알게 돼요.',
    ],
  ],
  th: [
    'คำถามที่พบบ่อย',
    ['ใครได้ยินเสียงฉันบ้าง', 'ในสายมีเพียงคนที่คุณคุยด้วย ส่วนในห้องไลฟ์คือทุกคนในห้อง สายกับคู่ใหม่อาจถูกบันทึกเสียง'],
    ['กระป๋องใช้ทำอะไร', 'ใช้โทรหาโฮสต์ ส่งของขวัญ และปลดล็อกโพสต์'],
    ['มีคนไม่สุภาพ ทำอย่างไรดี', 'รายงานหรือบล็อกได้ที่โปรไฟล์ของเขา เขาจะไม่รู้ว่าถูกรายงาน แต่จะเห็นทันทีว่าถูกบล็อก'],
  ],
  ja: [
    'よくある質問',
    [
      '誰が私の声を聞けますか？',
      '通話では相手だけ、ライブルームではその場の全員です。新しくマッチした相手との通話は録音されることがあります。',
    ],
    ['缶は何に使えますか？', 'ホストとの通話、ギフト、有料投稿に使えます。'],
    [
      '失礼な人がいたら？',
      'プロフィールから通報またはブロックできます。通報は相手に知られませんが、ブロックしたことはすぐに伝わります。',
    ],
  ],
} as const;

/**
 * Matched to the questions by position, so every language has to keep the same order: hearing,
 * cans, rudeness. A fourth question would get the speech balloon.
 */
const signs = ['ear', 'canned-food', 'shield'];

/**
 * The first entry of a language is its title and the rest are pairs of question and answer: `th`
 * becomes `GET /Web/faq/faq_th.html` with three rows. The texts go into the markup as they stand,
 * so a `<` in them would be read as HTML.
 */
const faq = Object.entries(questions).map(([language, [title, ...answers]]): [string, Handler] => [
  `GET /Web/faq/faq_${language}.html`,
  () =>
    listPage(
      title,
      answers
        .map(([question, answer], i) =>
          row(signs[i] ?? 'speech-balloon', `<h2>${question}</h2><p>${answer}</p>`),
        )
        .join(''),
    ),
]);

/** The service's pages beside the app's own screens. */
export const accountPages: Record<string, Handler> = {
  ...Object.fromEntries(faq),
  'GET /Web/survey/nps_tw': survey,
};
