/*
 * Draws the song reading around three records. The draw function makes one picture for each
 * record, with its light as the ground, and calls back with the record's index for the layers
 * above; the callers use that index to fetch the same record's label and drawing. Backgrounds, key
 * visual and loading picture are composed singly. Scattered lights and stars come from index
 * arithmetic, so they stay the same on each build.
 */
import { glow, gradient, type Picture, picture } from '../../../tools/pictures/picture';
import { art, at, box, disc, glyph, inBox, ring, stroke } from '../../../tools/pictures/shapes';
import { spark } from '../../../tools/pictures/things';
import type { Paint } from '../../../tools/pictures/tones';
import { frame, scattered, stars } from './shared';

/**
 * Kept to six hex digits, since the answer pictures append 55 and 00 to it as alpha for their
 * glow.
 */
const CREAM = '#E4E2B5';

/** Three songs, each with its light and what one sees when it plays. */
const records: readonly { light: readonly [string, string]; label: Paint; thing: string }[] = [
  { light: ['#2F7F86', '#17324A'], label: 'sea', thing: 'sailboat' },
  { light: ['#B6457F', '#3C1B4E'], label: 'rose', thing: 'cocktail-glass' },
  { light: ['#E08A4A', '#5B2447'], label: 'gold', thing: 'sunrise' },
];

/**
 * The innermost groove is at 0.54 of the radius, which leaves the middle free for a label. The
 * loading picture uses the grooves alone and adds its own disc of 58 on a radius of 116, which
 * ends inside the groove at 62.64.
 */
const vinylGrooves = (radius: number) =>
  disc(radius, '#14121B') +
  [0.94, 0.84, 0.74, 0.64, 0.54].map((part) => ring(radius * part, 0.8, 'white', 0.12)).join('');

/**
 * The stroke is a faint arc of light at the upper left. Its numbers are written without spaces and
 * rely on the minus sign to part them, as in M-29.76-29.76 for a radius of 48, so the radius must
 * be positive. Label and drawing follow so that they cover the disc: at 48 the label is about 40
 * across and the drawing 24.
 */
const vinyl = (radius: number, label: Paint, thing: string) =>
  vinylGrooves(radius) +
  stroke(
    `M${-radius * 0.62}${-radius * 0.62}A${radius * 0.88} ${radius * 0.88} 0 0 1${-radius * 0.2}${-radius * 0.85}`,
    radius * 0.05,
    'white',
    0.18,
  ) +
  disc(radius * 0.42, label) +
  art(thing, radius * 0.5);

/**
 * Names count from 1 but layers receives the index from 0, so card1 is drawn with index 0. The box
 * is cut to rounded corners of a sixteenth of the width, 7.5 for a card of 120, which also trims
 * lights that would run over the edge. The ground comes before the layers, or it would cover them.
 */
const draw = (prefix: string, width: number, height: number, layers: (i: number) => string) =>
  Object.fromEntries(
    records.map(({ light }, i) => [
      `${prefix}${i + 1}`,
      picture(
        width,
        height,
        inBox(
          width,
          height,
          width / 16,
          box(width, height, 0, gradient(light, [0, 0, 0.3, 1])) + layers(i),
        ),
      ),
    ]),
  );

/**
 * Joins an index from draw to the look of its record, so that vinyl itself need not know the list.
 */
const record = (i: number, radius: number) => {
  // An index outside the list would give a gold label and no drawing name instead of throwing;
  // draw passes only 0 to 2.
  const { label = 'gold' as Paint, thing = '' } = records[i] ?? {};
  return vinyl(radius, label, thing);
};

/** Lights of a street at night, out of focus. */
const lights = (count: number, width: number, height: number) =>
  scattered(count, width, height, (i) =>
    disc(
      10 + (i % 5) * 7,
      (['#E4E2B5', '#FF9A78', '#8CCBFF', '#FFA3C7'] as const)[i % 4] ?? 'white',
      0.07,
    ),
  );

/**
 * Runs from top to bottom through three colours, with the lightest at the foot, under the street
 * lights of the main background.
 */
const dusk = gradient(['#15131F', '#2E2747', '#4A2B4C'], [0, 0, 0, 1]);

/** The bar by the river: cream on a blue evening. */
export const songs: Record<string, Picture> = {
  img_tarvel_event_divination_bg: picture(390, 844, box(390, 844, 0, dusk), lights(22, 400, 844)),
  img_tarvel_event_divination_bgs: picture(
    390,
    844,
    box(390, 844, 0, gradient(['#15131F', '#221D33'], [0, 0, 0, 1])),
    stars(30, 380, 820, CREAM),
  ),
  img_tarvel_event_divination_key_visual: picture(
    390,
    380,
    disc(186, glow('#E4E2B544', '#E4E2B500')),
    ring(150, 3, CREAM),
    ring(158, 1, CREAM, 0.5),
    at(0, 0, vinyl(132, 'rose', 'musical-notes')),
    at(-136, -104, art('red-paper-lantern', 78)),
    at(136, -104, art('red-paper-lantern', 78)),
    at(-118, 112, art('cocktail-glass', 96), { turn: -8 }),
    at(120, 110, art('saxophone', 104), { turn: 8 }),
    at(-64, -162, spark(18, CREAM)),
    at(70, -168, spark(12, CREAM)),
  ),
  img_tarvel_event_divination_loading: picture(
    260,
    260,
    disc(128, glow('#E4E2B544', '#E4E2B500')),
    ring(126, 1.5, CREAM),
    vinylGrooves(116),
    disc(58, '#2E2747'),
    ring(58, 1, CREAM, 0.7),
    ...[0, 120, 240].map((turn) =>
      at(0, 0, at(0, -88, glyph('music-note-fill', 22, CREAM)), { turn }),
    ),
  ),
  ...draw('img_tarvel_event_divination_card', 120, 204, (i) =>
    [at(0, -20, record(i, 48)), frame(108, 192, 6, 1, CREAM, 0.8)].join(''),
  ),
  ...draw('img_tarvel_event_divination_record', 292, 429, (i) =>
    [lights(10, 300, 430), at(0, -40, record(i, 122)), frame(272, 409, 12, 1.5, CREAM, 0.8)].join(
      '',
    ),
  ),
  ...draw('img_tarvel_event_divination_ans', 320, 516, (i) =>
    [
      lights(14, 320, 516),
      at(0, -150, disc(110, glow(`${CREAM}55`, `${CREAM}00`)) + record(i, 78)),
      frame(300, 496, 12, 1, CREAM, 0.8),
    ].join(''),
  ),
};
