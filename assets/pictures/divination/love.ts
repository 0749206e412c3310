/*
 * Draws the love reading from a few shared pieces: a card with a double gold frame, a list of nine
 * drawings, the phases of the moon and round portraits cut from the faces. The numbered names come
 * from these lists or from tenOf, and all count from 1. Pictures are nested by joining their
 * frames into text and placing that as a layer. Everything is drawn when the module loads.
 */
import { mark } from '../../../tools/pictures/mark';
import { glow, gradient, type Picture, picture, square } from '../../../tools/pictures/picture';
import { art, at, box, disc, inDisc, path, ring, stroke } from '../../../tools/pictures/shapes';
import { heart, rays, spark } from '../../../tools/pictures/things';
import { faces } from '../faces';
import { frame, stars } from './shared';

/**
 * Has to stay a hex value of six digits, because alpha is added by appending two more: with 66
 * after it the gold is at 0.4, with 00 it is clear.
 */
const GOLD = '#E9CF9A';
const night = gradient(['#3D2A63', '#1B1233'], [0, 0, 0, 1]);

/**
 * Here x and y are distances from the middle, and the same piece is put at all four sign
 * combinations without being turned, so it should look right in any corner.
 */
const corners = (x: number, y: number, piece: string) =>
  [at(-x, -y, piece), at(x, -y, piece), at(-x, y, piece), at(x, y, piece)].join('');

/**
 * Corners follow the width while the insets are fixed. For 120 by 204 the box has corners of 12,
 * the frames measure 112 by 196 and 104 by 188, and the sparks sit at 44 and 86 from the middle.
 * The caller's layers come last and lie on top.
 */
const card = (width: number, height: number, ...layers: string[]) =>
  picture(
    width,
    height,
    box(width, height, width / 10, night),
    frame(width - 8, height - 8, width / 12, 1.5, GOLD),
    frame(width - 16, height - 16, width / 16, 0.7, GOLD, 0.6),
    corners(width / 2 - 16, height / 2 - 16, spark(9, GOLD)),
    ...layers,
  );

/**
 * The order sets the numbers of the graphics. The key visual also takes the middle three by place:
 * rose on the left, old-key on the right and two-hearts between them. It draws the middle card
 * last so that it overlaps both others.
 */
const drawings = [
  'sun-with-face',
  'full-moon-face',
  'glowing-star',
  'rose',
  'two-hearts',
  'old-key',
  'dove',
  'ring',
  'butterfly',
] as const;

/**
 * Takes the number used in the name, so 1 means the first drawing. The fallback satisfies the type
 * of an index lookup; the calls below stay within 1 to 9.
 */
const graphic = (i: number) =>
  square(88, rays(12, 44, `${GOLD}66`, `${GOLD}00`), art(drawings[i - 1] ?? '', 54));

/**
 * Eight phases, in the order in which they go clockwise round the loading picture. The step there
 * is an eighth of a circle, so another count would leave a gap or an overlap.
 */
const phases = [
  'new-moon',
  'waxing-crescent-moon',
  'first-quarter-moon',
  'waxing-gibbous-moon',
  'full-moon',
  'waning-gibbous-moon',
  'last-quarter-moon',
  'waning-crescent-moon',
];

/**
 * The outer ring has radius 78 and width 4, so it covers 76 to 80 and hides the edge where the
 * face is cut at 80.
 */
const portrait = ({ frames }: Picture) =>
  square(160, inDisc(80, frames.join('')), ring(78, 4, GOLD), ring(73, 1, '#1B1233', 0.5));

/**
 * Hands draw the same number that ends the name, 1 to 10.
 */
const tenOf = <Name extends string>(name: Name, draw: (i: number) => Picture) =>
  Object.fromEntries(Array.from({ length: 10 }, (_, i) => [`${name}${i + 1}`, draw(i + 1)]));

/**
 * Names built from a number are plain strings to the compiler, so the casts to this type are not
 * checked. If a face were absent, portrait would throw while the module loads.
 */
type Face = keyof typeof faces;

/** The love reading: gold on a purple night. */
export const love: Record<string, Picture> = {
  img_event_divination_bg: picture(
    390,
    844,
    box(390, 844, 0, gradient(['#0D0918', '#1B1231', '#3B1D45'], [0, 0, 0, 1])),
    at(0, -400, disc(300, glow('#8A63D866', '#8A63D800'))),
    at(0, 470, disc(280, glow('#F0476C3A', '#F0476C00'))),
    stars(46, 380, 830, '#FFF1D2'),
  ),
  img_event_divination_key_visual: picture(
    326,
    340,
    disc(160, glow('#B58CFF66', '#8A63D822', '#8A63D800')),
    rays(16, 158, `${GOLD}30`, `${GOLD}00`),
    ...[-1, 1, 0].map((side) =>
      at(
        side * 74,
        -52 - (side ? 0 : 22),
        card(104, 164, art(drawings[side + 4] ?? '', 56)).frames.join(''),
        {
          turn: side * 16,
        },
      ),
    ),
    at(0, 78, disc(96, glow('#FFFFFF55', '#C3A3FF22', '#C3A3FF00'))),
    at(0, 76, art('crystal-ball', 148)),
    at(-118, 66, spark(26, GOLD)),
    at(122, 92, spark(20, GOLD)),
    at(96, 22, heart(20, 'rose')),
    at(-92, 128, heart(15, 'rose')),
  ),
  img_event_divination_card: card(120, 204),
  ...Object.fromEntries(
    drawings.map((_, i) => [`img_event_divination_graphic_${i + 1}`, graphic(i + 1)]),
  ),
  img_event_divination_card_back: card(
    292,
    392,
    ring(112, 1, GOLD, 0.35),
    at(0, -158, art('crescent-moon', 34)),
    at(0, 158, heart(22, GOLD)),
    stroke('M-96-158H-34M34-158H96M-96 158H-26M26 158H96', 1, GOLD, 0.6),
  ),
  img_event_divination_loading: square(
    260,
    disc(128, glow('#C3A3FF33', '#C3A3FF00')),
    ring(126, 1.5, GOLD),
    ring(86, 1, GOLD, 0.6),
    ...phases.map((phase, i) => {
      // An eighth of a turn for each phase, measured from the top.
      const angle = (i * Math.PI) / 4;
      // The cosine is negated because y grows downwards: phase 0 lands at (0, -106), phase 1 at
      // (75, -75) and phase 2 at (106, 0). The radius 106 is midway between the rings at 86 and
      // 126.
      return at(
        Math.round(Math.sin(angle) * 106),
        Math.round(-Math.cos(angle) * 106),
        art(phase, 28),
      );
    }),
    ...Array.from({ length: 24 }, (_, i) =>
      at(0, 0, path('M-0.6-82H0.6V-76H-0.6Z', GOLD), { turn: i * 15 }),
    ),
  ),
  img_event_divination_result_deco: picture(
    280,
    498,
    stars(26, 250, 470, '#FFF1D2'),
    frame(264, 482, 10, 1.5, GOLD),
    frame(254, 472, 6, 0.7, GOLD, 0.6),
    corners(122, 231, spark(16, GOLD)),
    stroke('M-104 0H-22M22 0H104', 1, GOLD, 0.7),
    heart(20, GOLD),
  ),
  ...tenOf('img_event_divination_profile_female_', (i) =>
    portrait(faces[`face_woman${i}` as Face]),
  ),
  ...tenOf('img_event_divination_profile_male_', (i) => portrait(faces[`face_man${i}` as Face])),
  img_event_divination_download: square(42, mark(30)),
};
