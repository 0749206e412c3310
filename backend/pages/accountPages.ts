import type { Handler } from '../http/ApiRequest';
import { listPage, row } from './htmlPage';
import { survey } from './survey';

/** Frequent questions by language: who hears members, what cans are for, and what to do about rude ones. */
const questions = {
  en: [
    'Frequent questions',
    ['Who can hear me?', 'Only the person you talk to. Nothing is recorded.'],
    ['What are cans for?', 'They pay for calls with hosts, for gifts and for paid posts.'],
    ['Somebody was rude. What now?', 'Report or block them on their profile. They are not told.'],
  ],
  zh: [
    '常見問題',
    ['誰聽得到我說話？', '只有正在和你通話的人，通話不會被錄音。'],
    ['罐頭可以做什麼？', '可以和主播通話、送禮物，也可以解鎖付費貼文。'],
    ['有人很沒禮貌，怎麼辦？', '到對方的個人頁面檢舉或封鎖，對方不會收到通知。'],
  ],
  ko: [
    '자주 묻는 질문',
    ['누가 제 목소리를 듣나요?', '통화 중인 상대만 들을 수 있고, 녹음되지 않아요.'],
    ['캔은 어디에 쓰나요?', '호스트와의 통화, 선물, 유료 게시물에 쓸 수 있어요.'],
    ['무례한 사람을 만났어요.', '프로필에서 신고하거나 차단하세요. 상대에게는 알리지 않아요.'],
  ],
  th: [
    'คำถามที่พบบ่อย',
    ['ใครได้ยินเสียงฉันบ้าง', 'เฉพาะคนที่คุณคุยด้วย และไม่มีการบันทึกเสียง'],
    ['กระป๋องใช้ทำอะไร', 'ใช้โทรหาโฮสต์ ส่งของขวัญ และปลดล็อกโพสต์'],
    ['มีคนไม่สุภาพ ทำอย่างไรดี', 'รายงานหรือบล็อกได้ที่โปรไฟล์ของเขา โดยเขาจะไม่ได้รับแจ้ง'],
  ],
  ja: [
    'よくある質問',
    ['誰が私の声を聞けますか？', '通話中の相手だけです。録音はされません。'],
    ['缶は何に使えますか？', 'ホストとの通話、ギフト、有料投稿に使えます。'],
    ['失礼な人がいたら？', 'プロフィールから通報またはブロックできます。相手には通知されません。'],
  ],
} as const;

const signs = ['ear', 'canned-food', 'shield'];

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
