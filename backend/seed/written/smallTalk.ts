/** The residents' words, by the language of the message they answer. */
interface SmallTalk {
  readonly hello: readonly string[];
  readonly answers: readonly string[];
  /** To a question. */
  readonly replies: readonly string[];
  /** To what has no words, such as a sticker. */
  readonly smiles: readonly string[];
}

export const smallTalk: Record<number, SmallTalk> = {
  1: {
    hello: ['Hi there! Nice to hear from you.', 'Hello! I was hoping somebody would write.'],
    answers: [
      'Tell me more, I have time.',
      'Ha, that made me smile.',
      'I know that feeling well.',
      'That sounds like a good story. How did it go on?',
      'Want to call later? It is easier to laugh out loud.',
    ],
    replies: [
      'Good question. I think yes, but only on Sundays.',
      'Honestly? I would say music. And you?',
      'Let me think about it over a tea. What about you?',
    ],
    smiles: ['Haha, that made me smile 😊', 'That says it all 😄'],
  },
  2: {
    hello: ['嗨！很高興認識你。', '你好呀，正想找人聊天。'],
    answers: [
      '然後呢？我想聽。',
      '哈哈，你讓我笑出來了。',
      '我懂那種感覺。',
      '等等要不要通話？用說的比較快。',
    ],
    replies: ['好問題，我想想。你呢？', '大概是音樂吧，你呢？', '看天氣決定，哈哈。'],
    smiles: ['哈哈，好可愛 😊', '我笑出來了 😄'],
  },
  6: {
    hello: ['こんばんは！メッセージうれしいです。'],
    answers: [
      'それで、どうなったんですか？',
      'わかります、その気持ち。',
      'ふふ、笑っちゃいました。',
    ],
    replies: ['うーん、難しい質問。あなたは？', 'たぶん音楽かな。'],
    smiles: ['かわいい 😊', '笑っちゃいました 😄'],
  },
  10: {
    hello: ['안녕하세요! 반가워요.'],
    answers: ['오, 더 들려주세요!', '그 기분 알아요.', '하하, 덕분에 웃었어요.'],
    replies: ['음… 좋은 질문이네요. 당신은요?', '아마 음악이요!'],
    smiles: ['하하, 귀여워요 😊', '덕분에 웃었어요 😄'],
  },
};

const scripts: [pattern: RegExp, language: number][] = [
  [/[\u3040-\u30ff]/, 6],
  [/[\uac00-\ud7af]/, 10],
  [/[\u4e00-\u9fff]/, 2],
];

/** The language of a message, told by its script. */
export const languageOf = (text: string): number =>
  scripts.find(([pattern]) => pattern.test(text))?.[1] ?? 1;

const greeting = /^(hi|hey|hello|yo|嗨|哈囉|你好|こんにち|こんばん|안녕)/i;

/** In each turn another line. */
export const pick = (lines: readonly string[], turn: number): string =>
  lines[turn % lines.length] ?? '';

export function answerTo(message: string, talk: SmallTalk, turn: number): string {
  if (greeting.test(message)) return pick(talk.hello, turn);
  return pick(/[?？]\s*$/.test(message) ? talk.replies : talk.answers, turn);
}

/** What the friends of a new account have written to it. */
export const friendsWords = {
  en: ['Hey! How was your day?', 'I drew you a street.'],
  zh: ['嗨！今天過得如何？', '週末要不要一起聊聊？'],
};
