import { gradient } from './picture';
import { at, box, disc, mirrored, path, stroke } from './shapes';
import type { Paint, Tone } from './tones';

/*
 * The signs of noble ranks, each about 24 points high. They are cut for small badges: every one has an outline of its
 * own and no line thinner than three points.
 */

const band = (y: number, width: number, colour: Paint) => at(0, y, box(width, 2.6, 1.3, colour));

const sword = (colour: Paint) =>
  at(
    0,
    0,
    path('M0-15L2.6-11.5V4.5H-2.6V-11.5Z', colour) +
      band(5.6, 13, colour) +
      path('M-1.5 6H1.5V11H-1.5Z', colour) +
      at(0, 12, disc(2.1, colour)),
    { turn: 45 },
  );

const tower = (colour: Paint) =>
  path(
    'M-8.5-11H-5V-7.5H-1.8V-11H1.8V-7.5H5V-11H8.5V-3.5L6.3-1V7H9V11H2.6V6.5A2.6 2.6 0 0 0-2.6 6.5V11H-9V7H-6.3V-1L-8.5-3.5Z',
    colour,
  );

const lily = (colour: Paint) =>
  path('M0-13C3.6-9 4.4-5.6 2.9-1L1.9 3H-1.9L-2.9-1C-4.4-5.6-3.6-9 0-13Z', colour) +
  mirrored(
    path(
      'M2.9 3C3.2-2.4 5.4-6.6 8.6-6.6C11.6-6.6 12-2.6 9.8-1.2C8.4-.4 7-1.2 7.3-2.6C5.8-1.6 5.2.6 5.2 3Z',
      colour,
    ) + path('M2.4 6.4C3 9 5 10.2 7.4 9.4C6.6 7.6 5.4 6.8 4.8 6.4Z', colour),
  ) +
  band(4.7, 12.5, colour) +
  path('M0 12L-2.2 6H2.2Z', colour);

const mitre = (colour: Paint, ground: Paint) =>
  path('M0-13C5-8.6 8.4-3.6 8.4 1.6V5H-8.4V1.6C-8.4-3.6-5-8.6 0-13Z', colour) +
  path('M-8.4 6.6H8.4V10.6H-8.4Z', colour) +
  path('M-1.4-8.2H1.4V-4.4H4.6V-1.6H1.4V3.4H-1.4V-1.6H-4.6V-4.4H-1.4Z', ground);

const sun = (colour: Paint) =>
  disc(5.4, colour) +
  Array.from({ length: 8 }, (_, i) =>
    at(0, 0, path('M-2.3-7.2H2.3L0-12.6Z', colour), { turn: i * 45 }),
  ).join('');

const diadem = (colour: Paint) =>
  path('M-9 6.4L-11-5.4L-5.4-1L0-10L5.4-1L11-5.4L9 6.4Z', colour) +
  [
    [-11, -6.4],
    [0, -11],
    [11, -6.4],
  ]
    .map(([x = 0, y = 0]) => at(x, y, disc(2.1, colour)))
    .join('') +
  band(9.2, 18, colour);

export const signs = { sword, tower, lily, mitre, sun, diadem };

/** A shield in a rim of metal, lit from above at its left; 32 points. */
export const shield = (metal: Tone, enamel: readonly string[]) =>
  path(outer, metal) +
  path(inner, '#1A0F08', 0.5) +
  at(0, 0.3, path(inner, gradient(enamel, [0.2, 0, 0.6, 1])), { scale: 0.95 }) +
  at(0, 0.3, path('M0-12.4C-3.6-10.3-7.4-9.5-11.2-9.5V-.4C-11.2 6.2-5.6 10.6 0 13.2Z', 'white'), {
    scale: 0.95,
    opacity: 0.13,
  });

const outer =
  'M0-15.8C4.4-13.2 9.2-12.2 14-12.2V-.4C14 8 7 13.2 0 16C-7 13.2-14 8-14-.4V-12.2C-9.2-12.2-4.4-13.2 0-15.8Z';
const inner =
  'M0-12.8C3.8-10.6 7.8-9.8 11.6-9.8V-.4C11.6 6.4 5.8 10.8 0 13.4C-5.8 10.8-11.6 6.4-11.6-.4V-9.8C-7.8-9.8-3.8-10.6 0-12.8Z';

/** In its setting, for the rims of the best. */
export const gem =
  disc(7, 'gold') +
  disc(5.2, '#0F4C66') +
  disc(4.6, 'sea') +
  at(-1.4, -1.6, disc(1.3, 'white', 0.9));

/** A feather that grows to the right, and bends upwards. */
const feather = (length: number, tone: Tone) => {
  const wide = 5 + length * 0.09;
  const d = `M0 ${-wide}C${length * 0.4} ${-wide * 0.8} ${length * 0.8} ${-wide * 1.3} ${length} ${-wide * 2}C${length * 0.92} ${wide * 0.2} ${length * 0.5} ${wide} 0 ${wide}Z`;
  return path(d, tone) + stroke(d, 1, '#2A2136', 0.5);
};

/** Spread wings around a badge, which hides where they begin; each reaches `length` far. */
export const wings = (feathers: number, length: number, tone: Tone) =>
  mirrored(
    [1, 0.66]
      .flatMap((row) =>
        Array.from({ length: feathers }, (_, i) =>
          at(14, -4 + i * 7, feather(length * row * (1 - i * 0.13), tone), {
            turn: -34 + i * (72 / feathers),
          }),
        ).reverse(),
      )
      .join(''),
  );
