import type { Motion } from '../pictures/moveEmoji';

interface SeatEmoji {
  emoji: string;
  motion: Motion;
  names: { en: string; zh: string; ko: string; ar: string };
}

const names = (en: string, zh: string, ko: string, ar: string) => ({ en, zh, ko, ar });

/** Emojis that members on a seat can move over their face. */
export const seatEmojis: Readonly<Record<string, SeatEmoji>> = {
  laugh: {
    emoji: 'face-with-tears-of-joy',
    motion: 'shake',
    names: names('Haha', '大笑', '하하', 'هاها'),
  },
  love: {
    emoji: 'smiling-face-with-heart-eyes',
    motion: 'beat',
    names: names('Love it', '好愛', '좋아', 'أحبه'),
  },
  clap: {
    emoji: 'clapping-hands',
    motion: 'shake',
    names: names('Bravo', '鼓掌', '박수', 'برافو'),
  },
  kiss: {
    emoji: 'face-blowing-a-kiss',
    motion: 'beat',
    names: names('Kiss', '飛吻', '쪽', 'قبلة'),
  },
  wow: { emoji: 'astonished-face', motion: 'jump', names: names('Wow', '驚訝', '우와', 'واو') },
  cry: {
    emoji: 'loudly-crying-face',
    motion: 'shake',
    names: names('Sob', '大哭', '엉엉', 'أبكي'),
  },
  party: { emoji: 'party-popper', motion: 'jump', names: names('Party', '慶祝', '파티', 'حفلة') },
};

const SIDES = 6;
const DICE = 'random_dice';

/** The die shows another side each time: its sides are sent in its place. */
export const onAirEmojis = (address: (path: string) => string) => [
  ...Object.entries(seatEmojis).map(([name, { emoji, names }]) => ({
    name,
    type: 'normal',
    version: 1,
    emoji_name: names,
    image: address(`/pictures/emoji/${emoji}.webp`),
    file_url: address(`/seat-emojis/${emoji}.json`),
  })),
  {
    name: 'dice',
    type: DICE,
    version: 1,
    emoji_name: names('Dice', '骰子', '주사위', 'نرد'),
    image: address('/pictures/emoji/game-die.webp'),
  },
  ...Array.from({ length: SIDES }, (_, side) => ({
    name: `dice_${side + 1}`,
    type: DICE,
    version: 1,
    file_url: address(`/seat-emojis/keycap-${side + 1}.json`),
  })),
];
