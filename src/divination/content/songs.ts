import type { Rules } from '../state/run';

/** The bar and its three songs, with a partner from Taipei. */
export const songs = {
  rules: { choices: 1, hold: 3000, tick: 100, percent: 4.3 } satisfies Rules,
  look: { accent: '#e4e2b5', ink: '#222127' },

  title: '今晚，你是哪一首歌？',
  promise: '選一首歌，說一句話，聽聽你的緣分',
  start: '立即開始',
  above: '如果你今天走進一間酒吧\n你覺得店裡正在放哪首歌？',
  below: '請依照你的直覺選擇一首歌',
  hold: '長按錄音按鈕，超過3秒才能準確占卜喔',
  record: '錄音',
  tooShort: '錄音至少要3秒！',
  reading: '分析中...',
  result: '占卜結果',

  /** Each song, with its words about the listener. */
  cards: [
    {
      name: '河邊的晚風',
      answer: '你是不急著靠岸的人',
      text: '你喜歡慢慢認識一個人，\n一段好聊的夜，比禮物更動人。\n最近的緣分就在水邊：\n有人會先愛上你的聲音，\n才看見你的樣子。',
    },
    {
      name: '霓虹慢舞',
      answer: '你是越夜越亮的人',
      text: '你走進哪裡，哪裡就熱鬧起來，\n可是你把真心話留給最後一個人。\n最近會有人陪你聊到打烊，\n別急著說再見，\n問問他下一首想聽什麼。',
    },
    {
      name: '天亮以前',
      answer: '你是把早晨留給別人的人',
      text: '你習慣先照顧大家，再想到自己。\n這一次，換別人為你留一盞燈。\n天亮以前的那通電話，\n會讓你想起：\n被等待，也是一種幸福。',
    },
  ] as const,

  party: 'Tarvel X 大稻埕',
  gift: '跟Tarvel一起跨年',
} as const;
