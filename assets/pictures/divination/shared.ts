/*
 * Places small drawings over an area about the middle by arithmetic on their index, with no random
 * numbers, so a rebuilt picture comes out the same.
 */
import { at, disc } from '../../../tools/pictures/shapes';
import { spark } from '../../../tools/pictures/things';
import type { Paint } from '../../../tools/pictures/tones';

/** The outline of a card. */
export const frame = (
  width: number,
  height: number,
  corner: number,
  line: number,
  colour: string,
  opacity = 1,
) =>
  `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${corner}" fill="none" stroke="${colour}" stroke-width="${line}" stroke-opacity="${opacity}"/>`;

/** Spread without an order that one could see, and the same each time. */
const spread = (i: number, step: number) => ((i * step) % 1) - 0.5;

/**
 * Counting starts at 1 because 0 would put the first piece exactly in the top left corner. For
 * width 390 the first x is 0.254878 * 390, rounded to 99.
 */
export const scattered = (
  count: number,
  width: number,
  height: number,
  draw: (i: number) => string,
) =>
  Array.from({ length: count }, (_, i) =>
    at(
      Math.round(spread(i + 1, 0.754878) * width),
      Math.round(spread(i + 1, 0.56984) * height),
      draw(i),
    ),
  ).join('');

/**
 * Indexes 0, 4, 8 and so on become sparks, the rest dots of radius 0.7 to 1.7.
 */
export const stars = (count: number, width: number, height: number, colour: Paint = 'white') =>
  scattered(count, width, height, (i) =>
    i % 4
      ? disc(0.7 + (i % 3) * 0.5, colour, 0.35 + (i % 5) * 0.1)
      : spark(7 + (i % 3) * 3, colour, 0.7),
  );
