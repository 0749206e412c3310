/*
 * Holds everything the cat game says, with its timing, its colours and its eleven cats. The order
 * of the lists carries meaning: appraise adds up each answer's place less one and takes the sum as
 * the index into kinds, and catCard picks the portrait by that index plus one. Whoever moves a
 * cat, an answer or a meter must keep these in step.
 */
import type { Rules } from '../state/run';

/**
 * One pair for each entry of cats.meters, in the same order.
 */
type Ranges = readonly [low: number, high: number][];

interface Kind {
  name: string;
  text: string;
  /** The lowest and the highest value of each meter. */
  hearts: Ranges;
}

/**
 * Equal ends leave no room for chance. A value of 100 fills all ten hearts and shows cats.most in
 * place of the number, while 99 fills nine and shows the number.
 */
const full: Ranges = [
  [100, 100],
  [100, 100],
  [100, 100],
];

/**
 * Five answers from 1 to 3 give sums from 0 to 10, one for each cat. The answers 3, 2, 1, 3, 1
 * make 2 + 1 + 0 + 2 + 0 = 5, which is the sixth cat here, 好脾氣的短毛貓.
 */
const kinds: readonly Kind[] = [
  {
    name: '其實是狗的橘貓',
    text: '門一開就衝出來迎接你，\n全世界都是你的好朋友。',
    hearts: full,
  },
  {
    name: '話匣子暹羅貓',
    text: '已讀不回對你來說不存在，\n有你在的地方從不冷場。',
    hearts: [
      [70, 80],
      [100, 100],
      [80, 89],
    ],
  },
  {
    name: '安靜的藍貓',
    text: '話不多，但一直都在。\n靠著你坐下，就是你的告白。',
    hearts: [
      [90, 99],
      [0, 3],
      [50, 80],
    ],
  },
  {
    name: '愛唱歌的三花貓',
    text: '心情都寫在臉上，\n開心的時候會自己配樂。',
    hearts: [
      [70, 80],
      [90, 99],
      [60, 89],
    ],
  },
  {
    name: '長在沙發上的懶貓',
    text: '外面的世界很大，\n可是沙發很軟，而且有你。',
    hearts: [
      [80, 90],
      [90, 99],
      [0, 10],
    ],
  },
  {
    name: '好脾氣的短毛貓',
    text: '不吵不鬧，有點心就好。\n跟你在一起，誰都能放鬆。',
    hearts: [
      [80, 99],
      [70, 80],
      [60, 80],
    ],
  },
  {
    name: '什麼都想聞的偵探貓',
    text: '每個箱子你都要鑽進去看看，\n祕密在你面前藏不住。',
    hearts: [
      [70, 89],
      [70, 89],
      [90, 99],
    ],
  },
  {
    name: '停不下來的虎斑貓',
    text: '半夜三點，正是賽跑的好時間。\n跟上你的人，一定不無聊。',
    hearts: [
      [80, 99],
      [70, 85],
      [90, 99],
    ],
  },
  {
    name: '人見人愛的布偶貓',
    text: '你一歪頭，大家就投降了。\n被寵愛，是你的天賦。',
    hearts: [
      [90, 99],
      [80, 99],
      [70, 89],
    ],
  },
  {
    name: '森林裡的大貓',
    text: '獨來獨往，一聲不響，\n只把肚子露給信任的人。',
    hearts: [
      [80, 99],
      [0, 10],
      [70, 90],
    ],
  },
  {
    name: '喵星來的黑貓國王',
    text: '你不是像貓，你就是貓。\n人類，罐罐呢？',
    hearts: full,
  },
];

/** Which cat somebody is, as it is asked in Taiwan. */
export const cats = {
  rules: { choices: 5, hold: 3000, tick: 80, percent: 2.5 } satisfies Rules,
  look: { accent: '#FFC98F', ink: '#0B1B26' },

  title: '我是什麼貓？',
  promise: '五個問題，一聲喵，貓咪鑑定馬上揭曉',
  start: '開始鑑定',

  /** The first answer is the least like a cat, the third the most. */
  questions: [
    {
      text: '陌生號碼打來了，你會？',
      answers: ['馬上接起來聊', '等它響完再查', '翻過去繼續睡'],
    },
    {
      text: '週末下午，你最想待在哪裡？',
      answers: ['朋友家的客廳', '靠窗的咖啡廳', '我自己的被窩'],
    },
    { text: '喜歡的人傳訊息來了！', answers: ['一秒就回', '想好一句話再回', '已讀，看心情'] },
    { text: '桌子邊邊放著一個杯子。', answers: ['幫它移進去', '看它會不會掉', '輕輕推下去'] },
    { text: '有人張開雙手想抱你。', answers: ['飛奔過去', '等對方走過來', '給抱，三秒'] },
  ] as const,
  prompt: '最後，學一聲貓叫給我聽！',

  record: '錄音',
  hold: '長按錄音，至少要3秒才能準確分析喔！',
  tooShort: '錄音需超過3秒！',
  readings: [
    '正在比對喵喵聲...',
    '正在數你的鬍鬚...',
    '正在請教隔壁的貓...',
    '正在量尾巴的角度...',
    '正在打開罐罐...',
    '正在翻譯貓語...',
  ] as const,

  /** The percentages that the cat names. It leaves some out. */
  marks: [0, 10, 20, 30, 40, 50, 70, 80, 90] as const,
  almost: 99,

  result: '貓咪鑑定',
  kinds,
  meters: ['撒嬌', '話多', '好奇'] as const,
  /** Shown in place of 100. */
  most: '爆表',
  likeness: '貓性指數',

  save: '儲存',
  share: '分享',
  replay: '再測一次',
  saved: '儲存完成',
  refused: ['請開啟儲存裝置權限', '需要開啟儲存裝置權限才可以儲存圖片'] as const,
  shareTitle: 'Orlem貓咪鑑定',
  praise: '不管你是黑貓或白貓，只要是貓就是好貓🥺',
  invitation: '馬上來測',
  tags: ['Orlem貓咪鑑定', '測出你是什麼貓'] as const,
} as const;
