/*
 * Holds four short tunes as plain data, each a length and a list of strokes, whose first numbers
 * never fall and stay below that length. The satisfies clause checks them against Sound and still
 * keeps the four exact keys.
 */
import type { Sound } from './sounds';

/** What is heard with a large gift. */
export const giftSounds = {
  chime: {
    seconds: 1.8,
    strokes: [
      [0, 7],
      [0.14, 12],
      [0.28, 16],
      [0.42, 19],
      [0.8, 24],
    ],
  },
  fanfare: {
    seconds: 3.2,
    strokes: [
      [0, 0],
      [0, 7],
      [0.16, 4],
      [0.32, 7],
      [0.48, 12],
      [0.9, 7],
      [1.06, 12],
      [1.06, 16],
      [1.5, 12],
      [1.5, 19],
      [1.5, 24],
    ],
  },
  serenade: {
    seconds: 4.6,
    strokes: [
      [0, 0],
      [0.4, 7],
      [0.8, 12],
      [1.2, 16],
      [1.6, 14],
      [2, 12],
      [2.4, 7],
      [2.8, 9],
      [3.4, 12],
    ],
  },
  birthday: {
    seconds: 4,
    strokes: [
      [0, 0],
      [0.3, 0],
      [0.45, 2],
      [0.9, 0],
      [1.35, 5],
      [1.8, 4],
      [2.5, 0],
      [2.5, 7],
      [2.5, 12],
    ],
  },
} satisfies Record<string, Sound>;

/**
 * A tune added above joins this union by itself.
 */
export type GiftSound = keyof typeof giftSounds;
