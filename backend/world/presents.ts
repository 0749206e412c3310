import { stickers as appStickers, type StickerPack } from '../../assets/stickers';
/** A present that members pay for. Its picture is an emoji, drawn by `pictures/`. */
export interface Present {
  readonly id: number;
  /** The key by which it is sent. */
  readonly name: string;
  readonly gift_name: string;
  /** Cans. */
  readonly coin: number;
  readonly emoji: string;
  readonly category: 'normal' | 'special' | 'noble';
}

const rows: [
  name: string,
  giftName: string,
  coin: number,
  emoji: string,
  category: Present['category'],
][] = [
  ['coffee', 'Coffee', 5, 'hot-beverage', 'normal'],
  ['cookie', 'Cookie', 10, 'cookie', 'normal'],
  ['rose', 'Rose', 20, 'rose', 'normal'],
  ['ice_cream', 'Ice cream', 30, 'soft-ice-cream', 'normal'],
  ['plush_bear', 'Plush bear', 66, 'teddy-bear', 'normal'],
  ['bouquet', 'Bouquet', 99, 'bouquet', 'normal'],
  ['cake', 'Cake', 150, 'birthday-cake', 'special'],
  ['guitar', 'Serenade', 299, 'guitar', 'special'],
  ['fireworks', 'Fireworks', 520, 'fireworks', 'special'],
  ['hot_air_balloon', 'Balloon ride', 999, 'balloon', 'special'],
  ['crown', 'Crown', 1999, 'crown', 'noble'],
  ['rocket', 'Rocket', 5200, 'rocket', 'noble'],
];

export const presents: Present[] = rows.map(([name, gift_name, coin, emoji, category], i) => ({
  id: i + 1,
  name,
  gift_name,
  coin,
  emoji,
  category,
}));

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
