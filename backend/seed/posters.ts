/*
 * Keeps the campaign pictures as plain data, looked up by key. An entry joins the name of a thing,
 * two colours, and a title with a line in English, Chinese and Korean. The record is typed with
 * plain string keys, so the compiler accepts any key, and one that is not listed yields undefined
 * when the code runs. Two of the entries, lanterns and tea, are also marked as events.
 */
import type { Words } from '../world/words';

/**
 * A new entry needs all three of thing, colours and words, while leaving out isEvent says the same
 * as false to a check for truth.
 */
interface Poster {
  /** What it shows. */
  thing: string;
  /**
   * Exactly two, in order: the tuple type refuses one or three, but not a string that is no
   * colour.
   */
  colours: readonly [string, string];
  /** A title and a line. */
  words: Words<readonly [title: string, line: string]>;
  /** It stands among what is on in live rooms. */
  isEvent?: boolean;
}

/** The pictures of campaigns. */
export const posters: Readonly<Record<string, Poster>> = {
  lanterns: {
    isEvent: true,
    thing: 'red-paper-lantern',
    colours: ['#4A1030', '#C2452F'],
    words: {
      en: ['Night of Lanterns', 'Live rooms light up tonight'],
      zh: ['燈籠之夜', '今晚，直播間為你點燈'],
      ko: ['등불의 밤', '오늘 밤, 라이브 방에 불이 켜져요'],
    },
  },
  stage: {
    thing: 'studio-microphone',
    colours: ['#2B1B5A', '#8A3FA0'],
    words: {
      en: ['Your turn to go live', 'How a first room begins'],
      zh: ['換你開播', '第一次直播，我們陪你'],
      ko: ['이제 당신의 방송', '첫 방송, 저희가 함께할게요'],
    },
  },
  tea: {
    isEvent: true,
    thing: 'teacup-without-handle',
    colours: ['#12423B', '#3F8F6B'],
    words: {
      en: ['The late tea house', 'Talk the day over'],
      zh: ['深夜茶館', '和溫柔的聲音聊聊今天'],
      ko: ['심야 찻집', '다정한 목소리와 하루를 나눠요'],
    },
  },
  newyear: {
    thing: 'firecracker',
    colours: ['#5A0F1E', '#D9582B'],
    words: {
      en: ['New Year mission', 'Stay up with us, and find gifts'],
      zh: ['新年任務', '一起守歲，領取禮物'],
      ko: ['새해 미션', '함께 밤을 새우고 선물을 받아요'],
    },
  },
  cats: {
    thing: 'cat-face',
    colours: ['#1B3A6B', '#4F86C6'],
    words: {
      en: ['Cat Walks', 'A new app by friends of ours'],
      zh: ['貓咪散步', '朋友做的新 App'],
      ko: ['고양이 산책', '친구들이 만든 새 앱'],
    },
  },
  catTest: {
    thing: 'paw-prints',
    colours: ['#0E2A33', '#2F8F8A'],
    words: {
      en: ['What cat am I?', 'Five questions and a meow'],
      zh: ['我是什麼貓？', '五個問題，一聲喵'],
      ko: ['나는 어떤 고양이?', '다섯 가지 질문과 야옹 한 번'],
    },
  },
  party: {
    thing: 'saxophone',
    colours: ['#221D33', '#7A3F78'],
    words: {
      en: ['A bar by the river', 'Which song are you tonight?'],
      zh: ['Tarvel X 大稻埕', '今晚，你是哪一首歌？'],
      ko: ['강가의 작은 바', '오늘 밤, 당신은 어떤 노래인가요?'],
    },
  },
  games: {
    thing: 'game-die',
    colours: ['#2A1A66', '#2E7FB8'],
    words: {
      en: ['The game hall', 'Play and talk together'],
      zh: ['遊戲大廳', '一起玩，一起聊'],
      ko: ['게임 홀', '함께 놀고 함께 이야기해요'],
    },
  },
  countdown: {
    thing: 'sparkler',
    colours: ['#1B1B4A', '#B6457F'],
    words: {
      en: ['Into the new year', 'Nobody counts down alone'],
      zh: ['跟Tarvel一起跨年', '倒數的時候，有人陪你'],
      ko: ['새해를 함께', '카운트다운, 혼자 하지 마세요'],
    },
  },
};
