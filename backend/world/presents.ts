import { CHINESE } from '@/core/session/regions';
import type { GiftScene } from '../../assets/giftScenes';
import type { GiftSound } from '../../assets/giftSounds';
import { stickers as appStickers, type StickerPack } from '../../assets/stickers';

/** The page of the gift panel on which a present stands. Those `inside` another one only come out of it. */
type Category =
  | ('normal' | 'special' | 'noble' | 'pearl' | 'gashapon' | 'upgrade' | 'inside')
  | ('my_presents' | 'my_birthday_gift' | 'free');

/** Properties of few presents. */
interface Extras {
  /** Fills the stage of a live room. */
  readonly scene?: GiftScene;
  readonly sound?: GiftSound;
  /** Each one of a run is seen. */
  readonly allowsCombo?: boolean;
  /** One of these comes out, and how often: on average it is worth the price. */
  readonly contents?: Readonly<Record<string, number>>;
  /** There are only so many. */
  readonly pieces?: number;
  /** Multiplies its likes today. */
  readonly times?: number;
  /** The days for which it is offered. */
  readonly days?: number;
  /** Every other live room hears of it. */
  readonly isLoud?: boolean;
  /** How often it is given before it grows into the next one. */
  readonly threshold?: number;
}

/** A present that members pay for. Its picture is an emoji, drawn by `pictures/`. */
export interface Present extends Extras {
  readonly id: number;
  /** The key by which it is sent. */
  readonly name: string;
  readonly gift_name: string;
  /** Cans; for those of the category `pearl`, pearls. */
  readonly coin: number;
  readonly emoji: string;
  readonly category: Category;
}

type Row = [
  name: string,
  giftName: string,
  coin: number,
  emoji: string,
  category: Category,
  extras?: Extras,
];

const rows: Row[] = [
  ['coffee', 'Coffee', 5, 'hot-beverage', 'normal'],
  ['cookie', 'Cookie', 10, 'cookie', 'normal'],
  ['rose', 'Rose', 20, 'rose', 'normal', { times: 2 }],
  ['ice_cream', 'Ice cream', 30, 'soft-ice-cream', 'normal'],
  [
    'plush_bear',
    'Plush bear',
    66,
    'teddy-bear',
    'normal',
    { scene: 'plush_bear', allowsCombo: true },
  ],
  ['bouquet', 'Bouquet', 99, 'bouquet', 'normal', { scene: 'bouquet', sound: 'chime' }],
  [
    'surprise',
    'Surprise box',
    50,
    'wrapped-gift',
    'normal',
    { contents: { cookie: 13, plush_bear: 8, bouquet: 8 } },
  ],
  ['cake', 'Cake', 150, 'birthday-cake', 'special', { scene: 'cake', sound: 'birthday' }],
  ['lantern', 'Sky lantern', 188, 'red-paper-lantern', 'special', { scene: 'lantern', days: 3 }],
  ['guitar', 'Serenade', 299, 'guitar', 'special', { scene: 'guitar', sound: 'serenade' }],
  ['fireworks', 'Fireworks', 520, 'fireworks', 'special', { scene: 'fireworks', sound: 'fanfare' }],
  [
    'lucky_cat',
    'Lucky cat',
    888,
    'smiling-cat-with-heart-eyes',
    'special',
    { scene: 'lucky_cat', sound: 'chime', pieces: 3 },
  ],
  [
    'hot_air_balloon',
    'Balloon ride',
    999,
    'balloon',
    'special',
    { scene: 'balloon', sound: 'serenade' },
  ],
  ['crown', 'Crown', 1999, 'crown', 'noble', { scene: 'crown', sound: 'fanfare', isLoud: true }],
  [
    'rocket',
    'Rocket',
    5200,
    'rocket',
    'noble',
    { scene: 'rocket', sound: 'fanfare', isLoud: true },
  ],
  ['pearl_shell', 'Shell', 5, 'spiral-shell', 'pearl'],
  ['dolphin', 'Dolphin', 20, 'dolphin', 'pearl', { scene: 'dolphin' }],
  [
    'toy_machine',
    'Toy machine',
    30,
    'slot-machine',
    'gashapon',
    { contents: { toy_duck: 17, toy_panda: 7, toy_unicorn: 1 } },
  ],
  ['toy_duck', 'Duckling', 10, 'baby-chick', 'inside'],
  ['toy_panda', 'Panda', 40, 'panda', 'inside'],
  ['toy_unicorn', 'Unicorn', 300, 'unicorn', 'inside', { scene: 'unicorn', sound: 'fanfare' }],
  ['seedling', 'Seedling', 10, 'seedling', 'upgrade', { threshold: 3 }],
  ['tulip', 'Tulip', 20, 'tulip', 'upgrade', { threshold: 5 }],
  [
    'cherry_tree',
    'Cherry blossom',
    40,
    'cherry-blossom',
    'upgrade',
    { threshold: 10, scene: 'blossom' },
  ],
  ['own_portrait', 'Your portrait', 520, 'framed-picture', 'my_presents', { scene: 'portrait' }],
  [
    'party_hat',
    'Party hat',
    88,
    'partying-face',
    'my_birthday_gift',
    { scene: 'cake', sound: 'birthday' },
  ],
  ['evening_star', 'Evening star', 0, 'glowing-star', 'free'],
];

export const presents: Present[] = rows.map(
  ([name, gift_name, coin, emoji, category, extras], i) => ({
    id: i + 1,
    name,
    gift_name,
    coin,
    emoji,
    category,
    ...extras,
  }),
);

/** The presents' names in Taiwan. */
const chineseNames: Readonly<Record<string, string>> = {
  coffee: '咖啡',
  cookie: '餅乾',
  rose: '玫瑰',
  ice_cream: '冰淇淋',
  plush_bear: '小熊玩偶',
  bouquet: '花束',
  surprise: '驚喜盒',
  cake: '蛋糕',
  lantern: '天燈',
  guitar: '小夜曲',
  fireworks: '煙火',
  lucky_cat: '招財貓',
  hot_air_balloon: '熱氣球',
  crown: '皇冠',
  rocket: '火箭',
  pearl_shell: '貝殼',
  dolphin: '海豚',
  toy_machine: '扭蛋機',
  toy_duck: '小鴨',
  toy_panda: '貓熊',
  toy_unicorn: '獨角獸',
  seedling: '幼苗',
  tulip: '鬱金香',
  cherry_tree: '櫻花',
  own_portrait: '你的肖像',
  party_hat: '派對帽',
};

/** A present's name in live rooms of this language. */
export const giftNameIn = (
  language: number | undefined,
  { name, gift_name }: Pick<Present, 'name' | 'gift_name'>,
): string => (language === CHINESE && chineseNames[name]) || gift_name;

/** In a live room a present brings its price times the rate of its band, in likes. */
export const likeBands = [
  { start: 1, end: 99, rate: 1 },
  { start: 100, end: 999, rate: 1.2 },
  { start: 1000, end: 1_000_000, rate: 1.5 },
];

export const likesFor = (coin: number): number => {
  const band = likeBands.find(({ start, end }) => coin >= start && coin <= end);
  return Math.floor(coin * (band?.rate ?? 0));
};

/** What it is worth to whom it is given, in cans. Pearls bring nothing but likes, and what is free brings nothing. */
export const worthOf = ({ category, coin }: Present): number =>
  category === 'pearl' || category === 'my_presents' ? 0 : coin;

/** The likes that it brings in a live room. */
export const likesOf = (present: Present): number =>
  present.category === 'pearl' ? present.coin : likesFor(worthOf(present)) * (present.times ?? 1);

export const presentNamed = (name: string): Present | undefined =>
  presents.find((present) => present.name === name);

const animals = [
  'cat-face',
  'dog-face',
  'panda',
  'fox',
  'rabbit-face',
  'penguin',
  'otter',
  'hedgehog',
];

/** By pack: each sticker's name and what it shows. The app has pictures of its own for the first two packs. */
const packs: Record<string, [name: string, emoji: string][]> = {
  emoji: own('emoji'),
  text: own('text'),
  animals: animals.map((emoji) => [emoji, emoji]),
};

function own(pack: StickerPack): [string, string][] {
  return Object.entries(appStickers[pack]).map(([word, emoji]) => [
    `img_sticker_${pack}_${word}`,
    emoji,
  ]);
}

/** Chat stickers cost nothing. */
export const stickers = Object.entries(packs).flatMap(([pack, names], packIndex) =>
  names.map(([name, emoji], i) => ({
    id: (packIndex + 1) * 100 + i,
    name: `${name}.png`,
    emoji,
    coin: 0,
    pack_type: pack,
  })),
);
