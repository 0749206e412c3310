/*
 * Holds the emojis for seats and turns them into one list, with paths made into addresses by the
 * function the caller passes in. The list has fourteen entries: the seven emojis, then the die
 * with a picture but no file, then its six sides with a file each but no picture or words.
 */
import type { Motion } from '../pictures/moveEmoji';
import type { Words } from '../world/words';

interface SeatEmoji {
  emoji: string;
  /**
   * Stays behind when onAirEmojis builds its entries, which carry the words and paths made from
   * emoji.
   */
  motion: Motion;
  names: Words;
}

/** Emojis that members on a seat can move over their face. */
export const seatEmojis: Readonly<Record<string, SeatEmoji>> = {
  laugh: {
    emoji: 'face-with-tears-of-joy',
    motion: 'shake',
    names: { en: 'Haha', zh: '大笑', ko: '하하', ar: 'هاها' },
  },
  love: {
    emoji: 'smiling-face-with-heart-eyes',
    motion: 'beat',
    names: { en: 'Love it', zh: '好愛', ko: '좋아', ar: 'أحبه' },
  },
  clap: {
    emoji: 'clapping-hands',
    motion: 'shake',
    names: { en: 'Bravo', zh: '鼓掌', ko: '박수', ar: 'برافو' },
  },
  kiss: {
    emoji: 'face-blowing-a-kiss',
    motion: 'beat',
    names: { en: 'Kiss', zh: '飛吻', ko: '쪽', ar: 'قبلة' },
  },
  wow: {
    emoji: 'astonished-face',
    motion: 'jump',
    names: { en: 'Wow', zh: '驚訝', ko: '우와', ar: 'واو' },
  },
  cry: {
    emoji: 'loudly-crying-face',
    motion: 'shake',
    names: { en: 'Sob', zh: '大哭', ko: '엉엉', ar: 'أبكي' },
  },
  party: {
    emoji: 'party-popper',
    motion: 'jump',
    names: { en: 'Party', zh: '慶祝', ko: '파티', ar: 'حفلة' },
  },
};

/**
 * Sides count from zero and names from one, so they run from dice_1 to dice_6.
 */
const SIDES = 6;
/**
 * Shared by the die and its sides, which ties them together in the list.
 */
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
    emoji_name: { en: 'Dice', zh: '骰子', ko: '주사위', ar: 'نرد' },
    image: address('/pictures/emoji/game-die.webp'),
  },
  ...Array.from({ length: SIDES }, (_, side) => ({
    name: `dice_${side + 1}`,
    type: DICE,
    version: 1,
    file_url: address(`/seat-emojis/keycap-${side + 1}.json`),
  })),
];
