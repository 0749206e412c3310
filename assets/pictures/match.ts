/*
 * Draws what goes with matching and calling: the waiting cat, call topics, a radar, map pictures,
 * blurred messages and a night of ghosts. The functions above `match` hold the repeated forms, and
 * the table fills them while the module loads. Layers are painted in the order written, which the
 * map and the ghost scenes depend on. The night sky comes from `stars`, shared with the onboarding
 * pictures, so a change there shows here as well.
 */
import { cat } from '../../tools/pictures/cat';
import { boy, girl, roundPortrait } from '../../tools/pictures/person';
import { glow, gradient, picture, square } from '../../tools/pictures/picture';
import { plate } from '../../tools/pictures/scenes';
import { art, at, box, disc, glyph, path, ring, stroke } from '../../tools/pictures/shapes';
import { heart, spark } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';
import { stars } from './onboarding';

const topic = (tone: Tone, sign: string) => plate(88, tone, art(sign, 52));

/**
 * Leaves only the size open, so that the ghosts of the toggle and the scenes stay the same sign.
 */
const ghost = (size: number) => art('ghost', size);

/** The cat that waits with the member, standing on its own light. */
const waiting = (mood: Parameters<typeof cat>[0], sign: string) =>
  picture(
    200,
    160,
    `<ellipse cy="66" rx="92" ry="14" fill="${glow('#FF9F7055', '#FF9F7000')}"/>`,
    at(0, 14, cat(mood), { scale: 1.3 }),
    sign,
  );

/** A message nobody may read yet: out of focus, its length can be guessed. */
const hidden = (...words: number[]) => {
  // Each word takes its length and a gap of 7. The 17 makes up the margins: 12 on both sides, less
  // the gap that the last word does not need. `hidden(18, 20)` gives 17 + 25 + 27 = 69.
  const width = words.reduce((sum, word) => sum + word + 7, 17);
  // The left edge of the next word, moved on by the loop below, so the words must be drawn in
  // order. For a width of 69 it begins at -22.5.
  let start = -width / 2 + 12;
  const strokes = words.map((word) => {
    // The line is 2 shorter at either end, so a word of 14 gives a line of 10. A word needs more
    // than 4 to leave a line at all.
    const line = stroke(`M${start + 2} 0H${start + word - 2}`, 7, 'white', 0.75);
    // Moves on only after the line is built. With 18 and 20 the second word starts at 2.5 and ends
    // at 22.5, which is 12 from the right edge.
    start += word + 7;
    return line;
  });
  // The blur's area is given in the picture's own units. Level lines have a bounding box without
  // height, and an area measured by that box would be empty and the words would vanish.
  return picture(
    width,
    24,
    `<filter id="soft" filterUnits="userSpaceOnUse" x="${-width / 2}" y="-12" width="${width}" height="24"><feGaussianBlur stdDeviation="2.6"/></filter>`,
    `<g filter="url(#soft)">${strokes.join('')}</g>`,
  );
};

/**
 * The outline spans the full 375 and closes at 180, the foot of `bg_ghost_bottom`. The lit windows
 * there are placed by hand inside these walls, so move them along with any change. It is painted
 * over the large ghost, which therefore rises from behind the roof.
 */
const roof =
  'M-187.5 180V20L-150-18L-112 20V52H-84V-34L-52-64L-20-34V60H12V8H44L60-10L76 8H96V70H118V-8L150-44L187.5-8V180Z';

/**
 * The radar's sweep ends at about 30 from the middle, on the outermost ring. On the map, streets
 * come first, then water over them, then houses and the pin.
 */
export const match = {
  img_match_cat: waiting('awake', at(70, -48, spark(18))),
  img_match_cat_sleep: waiting('asleep', at(68, -44, art('zzz', 40))),
  img_match_cat_upset: waiting('upset', at(62, -46, art('anger-symbol', 34))),
  img_become_friends: picture(
    260,
    170,
    at(-56, 6, disc(66, 'ember') + roundPortrait(girl, 62)),
    at(56, 6, disc(66, 'violet') + roundPortrait(boy, 62)),
    at(0, 4, disc(23, '#0A0A0C') + at(0, 1, heart(30, 'rose'))),
    at(0, -64, spark(18)),
    at(-118, -52, spark(12)),
    at(116, 58, spark(12)),
  ),
  img_call_topic_food: topic('gold', 'hamburger'),
  img_call_topic_fun: topic('violet', 'ghost'),
  img_call_topic_movie: topic('rose', 'clapper-board'),
  img_call_topic_news: topic('sea', 'rolled-up-newspaper'),
  img_call_topic_sport: topic('ember', 'basketball'),
  img_call_topic_travel: topic('blue', 'airplane'),

  radar_float_screen_for_android: square(
    64,
    disc(31, '#1B2A4A'),
    ...[10, 20, 30].map((r) => ring(r, 1.2, 'sea', 0.6)),
    path('M0 0L0-30A30 30 0 0 1 26-15Z', gradient(['#7FE7DC00', '#7FE7DCDD'], [0, 0, 1, 0.4])),
    disc(3, 'white'),
    at(12, 10, disc(2.6, 'ember')),
  ),
  img_location_mark: square(
    70,
    `<ellipse cy="27" rx="15" ry="5" fill="#000" opacity=".35"/>`,
    path('M0 28C-9 14-23 4-23-11A23 23 0 0 1 23-11C23 4 9 14 0 28Z', 'ember'),
    at(0, -11, disc(16, 'white') + at(0, 1, cat('happy', { headphones: false }), { scale: 0.3 })),
  ),
  img_default_map: picture(
    375,
    200,
    box(375, 200, 0, '#20222E'),
    ...[
      'M-190-40L190-80',
      'M-190 50L190 20',
      'M-110-100L-60 100',
      'M40-100L90 100',
      'M130-100L190 40',
    ].map((d) => stroke(d, 9, '#2F3242')),
    path('M-190 64Q-80 96-20 66T190 74V100H-190Z', '#24405A'),
    at(-84, 4, box(40, 30, 6, '#29402F'), { turn: -6 }),
    at(66, -46, box(52, 30, 6, '#29402F'), { turn: -6 }),
    at(0, -4, glyph('map-pin-fill', 44, 'ember')),
  ),

  blur_message_xs: hidden(14),
  blur_message_sm: hidden(24),
  blur_message_md: hidden(18, 20),
  blur_message_lg: hidden(24, 30),
  blur_message_xl: hidden(30, 22, 46),

  img_toggle_icon_ghost: plate(32, 'violet', ghost(22)),
  img_ghost_deco: picture(
    240,
    140,
    `<ellipse cy="54" rx="110" ry="14" fill="${glow('#C3A3FF66', '#C3A3FF00')}"/>`,
    at(-78, 10, ghost(58), { turn: -8, opacity: 0.85 }),
    at(80, 4, ghost(66), { turn: 8, opacity: 0.85 }),
    at(0, 26, art('jack-o-lantern', 66)),
    at(-30, -46, spark(12, 'gold')),
    at(36, -52, spark(9)),
  ),
  bg_ghost_top: picture(
    375,
    176,
    ...stars(22, 375, 160),
    at(
      104,
      -20,
      disc(34, 'cream') + at(-8, -6, disc(6, '#E8B98C', 0.5)) + at(10, 9, disc(4, '#E8B98C', 0.5)),
    ),
    at(-96, -12, art('bat', 46)),
    at(-20, 40, art('bat', 28), { turn: -12 }),
  ),
  bg_ghost_bottom: picture(
    375,
    360,
    at(-52, -74, ghost(64), { turn: -6, opacity: 0.7 }),
    path(roof, '#2A2036'),

    ...[
      [-54, 2],
      [-150, 40],
      [148, 8],
      [60, 44],
    ].map(([x = 0, y = 0]) => at(x, y, box(15, 20, 7, 'gold'))),
    at(-92, 124, art('jack-o-lantern', 46)),
    at(104, 128, art('jack-o-lantern', 36)),
  ),
};
