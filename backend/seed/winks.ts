import { readsChinese } from './paywallWords';

/** First words to a stranger, and what the service asks members about themselves. */
interface Winks {
  hellos: string[];
  question: string;
  answers: string[];
}

const english: Winks = {
  hellos: [
    'What made you smile today?',
    'Which song do you hear again and again?',
    'Mountains or the sea?',
    'What would you cook for a guest?',
    'Where were you happiest as a child?',
  ],
  question: 'What do you like to do on a free evening?',
  answers: ['Talk for hours', 'Watch films', 'Go out and dance', 'Cook for somebody'],
};
const chinese: Winks = {
  hellos: [
    '今天有什麼事讓你微笑？',
    '最近一直重複聽哪首歌？',
    '你喜歡山還是海？',
    '你會為客人煮什麼？',
    '小時候最快樂的地方是哪裡？',
  ],
  question: '空閒的晚上你喜歡做什麼？',
  answers: ['聊天聊很久', '看電影', '出去跳舞', '為別人做飯'],
};

export const winksIn = (languages: readonly number[]): Winks =>
  readsChinese(languages) ? chinese : english;
