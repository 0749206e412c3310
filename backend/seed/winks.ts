/*
 * Keeps one set of first words and one question with its answers for each of three languages, and
 * hands the whole set over in the language that wordsFor picks for the reader.
 */
import { type Reader, wordsFor } from '../world/words';

/** First words to a stranger, and what the service asks members about themselves. */
interface Winks {
  hellos: string[];
  question: string;
  answers: string[];
}

/**
 * The three sets keep the same order, so an index means the same question or answer in each of
 * them.
 */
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

const korean: Winks = {
  hellos: [
    '오늘 어떤 일로 웃었어요?',
    '요즘 계속 듣는 노래가 있어요?',
    '산이 좋아요, 바다가 좋아요?',
    '손님에게 어떤 요리를 해 주고 싶어요?',
    '어릴 때 어디에서 가장 행복했어요?',
  ],
  question: '한가한 저녁에 뭐 하는 걸 좋아하세요?',
  answers: ['오래 이야기하기', '영화 보기', '나가서 춤추기', '누군가를 위해 요리하기'],
};

export const winksFor = (reader: Reader): Winks =>
  wordsFor(reader, { en: english, zh: chinese, ko: korean });
