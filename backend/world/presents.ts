import type { GiftScene } from '../../assets/giftScenes';
import type { GiftSound } from '../../assets/giftSounds';
import { stickers as appStickers, type StickerPack } from '../../assets/stickers';
import { say, type Words } from './words';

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
  readonly title: Words;
  /** Cans; for those of the category `pearl`, pearls. */
  readonly coin: number;
  readonly emoji: string;
  readonly category: Category;
}

type Row = [
  name: string,
  title: Words,
  coin: number,
  emoji: string,
  category: Category,
  extras?: Extras,
];

const rows: Row[] = [
  ['coffee', say('Coffee', '咖啡', '커피'), 5, 'hot-beverage', 'normal'],
  ['cookie', say('Cookie', '餅乾', '쿠키'), 10, 'cookie', 'normal'],
  ['rose', say('Rose', '玫瑰', '장미'), 20, 'rose', 'normal', { times: 2 }],
  ['ice_cream', say('Ice cream', '冰淇淋', '아이스크림'), 30, 'soft-ice-cream', 'normal'],
  [
    'plush_bear',
    say('Plush bear', '小熊玩偶', '곰 인형'),
    66,
    'teddy-bear',
    'normal',
    { scene: 'plush_bear', allowsCombo: true },
  ],
  [
    'bouquet',
    say('Bouquet', '花束', '꽃다발'),
    99,
    'bouquet',
    'normal',
    { scene: 'bouquet', sound: 'chime' },
  ],
  [
    'surprise',
    say('Surprise box', '驚喜盒', '깜짝 상자'),
    50,
    'wrapped-gift',
    'normal',
    { contents: { cookie: 13, plush_bear: 8, bouquet: 8 } },
  ],
  [
    'cake',
    say('Cake', '蛋糕', '케이크'),
    150,
    'birthday-cake',
    'special',
    { scene: 'cake', sound: 'birthday' },
  ],
  [
    'lantern',
    say('Sky lantern', '天燈', '풍등'),
    188,
    'red-paper-lantern',
    'special',
    { scene: 'lantern', days: 3 },
  ],
  [
    'guitar',
    say('Serenade', '小夜曲', '세레나데'),
    299,
    'guitar',
    'special',
    { scene: 'guitar', sound: 'serenade' },
  ],
  [
    'fireworks',
    say('Fireworks', '煙火', '불꽃놀이'),
    520,
    'fireworks',
    'special',
    { scene: 'fireworks', sound: 'fanfare' },
  ],
  [
    'lucky_cat',
    say('Lucky cat', '招財貓', '복고양이'),
    888,
    'smiling-cat-with-heart-eyes',
    'special',
    { scene: 'lucky_cat', sound: 'chime', pieces: 3 },
  ],
  [
    'hot_air_balloon',
    say('Balloon ride', '熱氣球', '열기구'),
    999,
    'balloon',
    'special',
    { scene: 'balloon', sound: 'serenade' },
  ],
  [
    'crown',
    say('Crown', '皇冠', '왕관'),
    1999,
    'crown',
    'noble',
    { scene: 'crown', sound: 'fanfare', isLoud: true },
  ],
  [
    'rocket',
    say('Rocket', '火箭', '로켓'),
    5200,
    'rocket',
    'noble',
    { scene: 'rocket', sound: 'fanfare', isLoud: true },
  ],
  ['pearl_shell', say('Shell', '貝殼', '조개껍데기'), 5, 'spiral-shell', 'pearl'],
  ['dolphin', say('Dolphin', '海豚', '돌고래'), 20, 'dolphin', 'pearl', { scene: 'dolphin' }],
  [
    'toy_machine',
    say('Toy machine', '扭蛋機', '장난감 뽑기'),
    30,
    'slot-machine',
    'gashapon',
    { contents: { toy_duck: 17, toy_panda: 7, toy_unicorn: 1 } },
  ],
  ['toy_duck', say('Duckling', '小鴨', '아기 오리'), 10, 'baby-chick', 'inside'],
  ['toy_panda', say('Panda', '貓熊', '판다'), 40, 'panda', 'inside'],
  [
    'toy_unicorn',
    say('Unicorn', '獨角獸', '유니콘'),
    300,
    'unicorn',
    'inside',
    { scene: 'unicorn', sound: 'fanfare' },
  ],
  ['seedling', say('Seedling', '幼苗', '새싹'), 10, 'seedling', 'upgrade', { threshold: 3 }],
  ['tulip', say('Tulip', '鬱金香', '튤립'), 20, 'tulip', 'upgrade', { threshold: 5 }],
  [
    'cherry_tree',
    say('Cherry blossom', '櫻花', '벚꽃'),
    40,
    'cherry-blossom',
    'upgrade',
    { threshold: 10, scene: 'blossom' },
  ],
  [
    'own_portrait',
    say('Your portrait', '你的肖像', '나의 초상화'),
    520,
    'framed-picture',
    'my_presents',
    { scene: 'portrait' },
  ],
  [
    'party_hat',
    say('Party hat', '派對帽', '파티 모자'),
    88,
    'partying-face',
    'my_birthday_gift',
    { scene: 'cake', sound: 'birthday' },
  ],
  ['evening_star', say('Evening star', '今晚的星星', '저녁 별'), 0, 'glowing-star', 'free'],
];

export const presents: Present[] = rows.map(([name, title, coin, emoji, category, extras], i) => ({
  id: i + 1,
  name,
  title,
  coin,
  emoji,
  category,
  ...extras,
}));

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
