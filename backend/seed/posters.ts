interface Poster {
  /** What it shows. */
  thing: string;
  colours: readonly [string, string];
  /** A title and a line, in each of the languages that it speaks. */
  words: Record<'tw' | 'en', readonly [string, string]>;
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
      tw: ['燈籠之夜', '今晚，直播間為你點燈'],
      en: ['Night of Lanterns', 'Live rooms light up tonight'],
    },
  },
  stage: {
    thing: 'studio-microphone',
    colours: ['#2B1B5A', '#8A3FA0'],
    words: {
      tw: ['換你開播', '第一次直播，我們陪你'],
      en: ['Your turn to go live', 'How a first room begins'],
    },
  },
  tea: {
    isEvent: true,
    thing: 'teacup-without-handle',
    colours: ['#12423B', '#3F8F6B'],
    words: {
      tw: ['深夜茶館', '和溫柔的聲音聊聊今天'],
      en: ['The late tea house', 'Talk the day over'],
    },
  },
  newyear: {
    thing: 'firecracker',
    colours: ['#5A0F1E', '#D9582B'],
    words: {
      tw: ['新年任務', '一起守歲，領取禮物'],
      en: ['New Year mission', 'Stay up with us, and find gifts'],
    },
  },
  cats: {
    thing: 'cat-face',
    colours: ['#1B3A6B', '#4F86C6'],
    words: {
      tw: ['貓咪散步', '朋友做的新 App'],
      en: ['Cat Walks', 'A new app by friends of ours'],
    },
  },
  catTest: {
    thing: 'paw-prints',
    colours: ['#0E2A33', '#2F8F8A'],
    words: {
      tw: ['我是什麼貓？', '五個問題，一聲喵'],
      en: ['What cat am I?', 'Five questions and a meow'],
    },
  },
  party: {
    thing: 'saxophone',
    colours: ['#221D33', '#7A3F78'],
    words: {
      tw: ['Tarvel X 大稻埕', '今晚，你是哪一首歌？'],
      en: ['A bar by the river', 'Which song are you tonight?'],
    },
  },
  games: {
    thing: 'game-die',
    colours: ['#2A1A66', '#2E7FB8'],
    words: {
      tw: ['遊戲大廳', '一起玩，一起聊'],
      en: ['The game hall', 'Play and talk together'],
    },
  },
  countdown: {
    thing: 'sparkler',
    colours: ['#1B1B4A', '#B6457F'],
    words: {
      tw: ['跟Tarvel一起跨年', '倒數的時候，有人陪你'],
      en: ['Into the new year', 'Nobody counts down alone'],
    },
  },
};
