import { at, path } from './shapes';
import type { Paint } from './tones';

/** One of the mark's two speech bubbles. */
const bubble =
  'M0-34A34 34 0 0 0-34 0V27A7 7 0 0 0-27 34H-7.9A12 12 0 0 1-6.2 14.7A16 16 0 0 1 0-16A9 9 0 0 0 0-34Z';

/** The mark: two speech bubbles that hold each other and make an O. */
export const mark = (size: number, one: Paint = 'ember', other: Paint = 'violet') =>
  at(0, 0, path(bubble, one) + at(0, 0, path(bubble, other), { turn: 180 }), { scale: size / 68 });
