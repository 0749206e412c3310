/*
 * Draws decorations by name and returns them as SVG text. The builders at the top fix the size,
 * ground and border of one kind of picture and take colours and ornaments; they count coordinates
 * from the middle, with y growing downwards, and what is drawn later lies on top. The table
 * decorations maps a name to a function, so a picture is composed only when it is asked for. At
 * the end, drawDecoration picks that function, or makes a medal out of an icon's name, and turns
 * the result into text.
 */
import { icons } from '@iconify-json/fluent-emoji-flat';
import { entryOf } from '@/core/entryOf';
import { glow, gradient, type Picture, picture, square, toSvg } from '../../tools/pictures/picture';
import { backdrop } from '../../tools/pictures/scenes';
import {
  art,
  at,
  box,
  disc,
  glyph,
  inBox,
  mirrored,
  path,
  ring,
  stroke,
} from '../../tools/pictures/shapes';
import { crown, heart, rays, spark, wreath } from '../../tools/pictures/things';
import type { Tone } from '../../tools/pictures/tones';
import { notThere } from '../world/refusals';

/** Lights along a ring, from the top clockwise. */
const around = (radius: number, things: (string | undefined)[]) =>
  things
    .map((thing = '', place) => {
      // Place 0 has the angle 0 and lies at the top, as the cosine is negated. Of 8 things at
      // radius 52, the one at place 2 has a quarter turn and lands at (52, 0). An undefined thing
      // becomes empty text but still counts, so it leaves a gap and the others keep their places.
      const angle = (place * 2 * Math.PI) / things.length;
      return at(Math.sin(angle) * radius, -Math.cos(angle) * radius, thing);
    })
    .join('');

/** Goes round a face of 96 points. */
const faceFrame = (colours: readonly string[], ...ornaments: string[]) =>
  square(
    120,
    ring(53, 9, gradient([`${colours[0]}66`, `${colours.at(-1)}66`])),
    ring(51, 5, gradient(colours, [0, 0, 1, 1])),
    ring(49, 1, 'white', 0.7),
    ...ornaments,
  );

/** Stands around a host's card. Ornaments belong beside the face: words stand above it and below. */
const cardFrame = (colours: readonly string[], ...ornaments: string[]) =>
  square(
    120,
    path(
      'M-60 60V26Q-30 46 0 46T60 26V60Z',
      gradient([`${colours[0]}00`, `${colours[0]}CC`], [0, 0, 0, 1]),
    ),
    `<rect x="-57.5" y="-57.5" width="115" height="115" rx="9" fill="none" stroke="${gradient(colours, [0, 0, 1, 1])}" stroke-width="5"/>`,
    `<rect x="-54" y="-54" width="108" height="108" rx="6.5" fill="none" stroke="#fff" stroke-opacity=".55"/>`,
    ...ornaments,
  );

/** Lies behind "… joined": the name stands at the start. */
const entrance = (colours: readonly string[], ...ornaments: string[]) =>
  picture(
    302,
    33,
    inBox(
      302,
      33,
      8,
      box(302, 33, 0, gradient(colours, [0, 0, 1, 0])) +
        stroke('M-160 12Q-40-16 160 2', 10, 'white', 0.1) +
        ornaments.join(''),
    ),
  );

/**
 * The rays, the glow and the thing share the centre (20, -14), so they have to move together. They
 * are joined in this order to put the thing in front of its light.
 */
const arrival = (colours: readonly string[], thing: string) =>
  picture(
    302,
    170,
    inBox(
      302,
      170,
      12,
      box(302, 170, 0, gradient(colours, [0, 0, 0.4, 1])) +
        at(
          20,
          -14,
          rays(16, 170, '#FFE49B77', '#FFE49B00') + disc(76, glow('#FFFFFF66', '#FFFFFF00')),
        ) +
        at(20, -14, art(thing, 104)) +
        at(-100, -50, spark(22, 'gold')) +
        at(118, 40, spark(16)) +
        at(-70, 10, spark(10)),
    ),
  );

/**
 * The picture is larger than the plate, which leaves 6 at either side and 8 above and below for
 * ornaments that hang over the edge. The moon of 'sticker-night', 24 wide at -56, reaches -68,
 * exactly the picture's border. The round caps turn the short dashes into dots.
 */
const plate = (colours: readonly string[], ...ornaments: string[]) =>
  picture(
    136,
    56,
    at(0, 2, box(124, 40, 20, '#000000', 0.3)),
    box(124, 40, 20, gradient(colours, [0, 0, 1, 1])),
    `<rect x="-59" y="-17" width="118" height="34" rx="17" fill="none" stroke="#fff" stroke-opacity=".5" stroke-dasharray="1 4" stroke-linecap="round" stroke-width="1.6"/>`,
    ...ornaments,
  );

/**
 * The sign comes last, so it lies over the white shine. At 21 the icons are a little higher than
 * the box of 20 but still fit the picture's 24.
 */
const label = (tone: Tone, sign: string) =>
  picture(
    72,
    24,
    box(70, 20, 10, tone),
    path('M-25-8H25Q30-8 31-3Q0 3-31-3Q-30-8-25-8Z', 'white', 0.28),
    at(-20, 0, spark(9)) + at(20, 0, spark(9)),
    sign,
  );

/**
 * The cream disc leaves a rim of 16 − 13.2 = 2.8 in the tone. An icon of 18 reaches at most about
 * 12.7 from the middle, at its corners, and so stays within the cream.
 */
const medal = (tone: Tone, thing: string) =>
  square(
    32,
    disc(16, tone),
    disc(13.2, 'cream'),
    ring(13.2, 0.8, 'white', 0.8),
    art(thing, 18),
    path('M-11-8A14 14 0 0 1 3-13.4A15 15 0 0 0-11-8Z', 'white', 0.7),
  );

/** Stands behind a clan's word, beside its members' names. */
const clanBadge = (tone: Tone) =>
  picture(79, 18, box(79, 18, 6, tone), at(-29, 0, glyph('flag-pennant-fill', 13)));

/**
 * Drawn once and shared by several decorations, which scale it: at 0.7 its 22 points become 15.4.
 */
const blossom = art('cherry-blossom', 22);
const corner = (content: string) => square(16, content);
/**
 * The order gives the names: mint is clan-1 and ember is clan-6. A tone put in between would
 * recolour the badges after it, so a new one belongs at the end.
 */
const clanTones: Tone[] = ['mint', 'sea', 'blue', 'violet', 'rose', 'ember'];
/**
 * Both the order and the length decide which tone a medal gets, so any change here recolours
 * medals.
 */
const tones: Tone[] = ['gold', 'rose', 'violet', 'sea', 'ember', 'mint', 'blue', 'silver'];

/**
 * Ornaments of the face frames sit on the ring when they are about 50 from the middle, like the
 * crown at (0, -50). The keys are the full names that drawDecoration looks up, those of the clans
 * included.
 */
const decorations: Record<string, () => Picture> = {
  'frame-crown': () =>
    faceFrame(
      ['#FFF0B8', '#F0982E', '#FFE49B'],
      at(0, -50, crown(), { scale: 0.86 }),
      at(0, 53, heart(13, 'ember')),
    ),
  'frame-blossom': () =>
    faceFrame(
      ['#FFC6DE', '#E23F83', '#C3A3FF'],
      at(-38, 36, blossom) +
        at(-24, 47, blossom, { scale: 0.7 }) +
        at(39, -35, blossom, { scale: 0.85 }),
      at(48, -20, spark(10)),
    ),
  'frame-aurora': () =>
    faceFrame(
      ['#7FE7DC', '#6F47E2', '#FF8AD4', '#7FE7DC'],
      around(52, [
        spark(20),
        undefined,
        spark(9),
        undefined,
        spark(14),
        undefined,
        spark(9),
        undefined,
      ]),
    ),
  'frame-laurel': () =>
    faceFrame(['#FFF0B8', '#C07A1C'], wreath(53, 'gold', 17, 6), at(0, 53, spark(18))),

  'card-starlight': () =>
    cardFrame(
      ['#8CCBFF', '#6F47E2', '#FF8AD4'],
      at(46, -20, art('glowing-star', 20)),
      at(52, -2, spark(10)),
      at(-52, 2, spark(8)),
    ),
  'card-garden': () =>
    cardFrame(
      ['#FFC6DE', '#E23F83'],
      at(46, -20, blossom) + at(51, -3, blossom, { scale: 0.6 }),
      at(-52, 2, blossom, { scale: 0.6 }),
    ),
  'card-royal': () =>
    cardFrame(
      ['#FFF0B8', '#F0982E', '#FFE49B'],
      at(42, -20, crown(), { scale: 0.5, turn: 14 }),
      mirrored(at(52, 2, spark(12, 'gold'))),
    ),

  'join-comet': () =>
    entrance(
      ['#2A1C7A', '#6F47E2', '#E23F83'],
      at(120, -1, art('comet', 30)),
      at(78, -7, spark(9)),
      at(60, 8, spark(6)),
    ),
  'join-blossom': () =>
    entrance(
      ['#7C1247', '#D02E76', '#FFA3C7'],
      at(126, 0, blossom),
      at(102, 8, blossom, { scale: 0.6 }),
      at(82, -8, blossom, { scale: 0.5 }),
    ),
  'join-knight': () =>
    entrance(
      ['#2E1D05', '#6E470D', '#B07A22'],
      at(122, 0, art('crossed-swords', 26)),
      at(90, -6, spark(9, 'gold')),
      at(74, 7, spark(6, 'gold')),
    ),
  'arrival-rocket': () => arrival(['#120C3A', '#43208E', '#C2357F'], 'rocket'),
  'arrival-unicorn': () => arrival(['#3E1C6E', '#B4459E', '#FFB27A'], 'unicorn'),

  'sticker-night': () =>
    plate(
      ['#2B2E83', '#7648E6'],
      at(-56, -12, art('crescent-moon', 24)),
      at(56, 14, spark(14, 'gold')),
    ),
  'sticker-coffee': () =>
    plate(
      ['#6B3A1E', '#B4692F'],
      at(56, -10, art('hot-beverage', 26)),
      at(-58, 10, spark(12, 'cream')),
    ),
  'sticker-love': () =>
    plate(['#B01F5C', '#E5505F'], at(-56, -10, heart(24, 'rose')), at(54, 14, heart(14, 'cream'))),

  'tag-star': () => label('violet', art('glowing-star', 21)),
  'tag-music': () => label('sea', glyph('music-notes-fill', 17)),
  'tag-fire': () => label('ember', art('fire', 21)),

  'panel-dusk': () =>
    backdrop(
      240,
      60,
      { colours: ['#35206B', '#8E2C6A', '#D9614B'], direction: [0, 0, 1, 0.4] },
      at(96, 2, art('sunset', 40)),
    ),
  'panel-sea': () =>
    backdrop(
      240,
      60,
      { colours: ['#0B3550', '#126E86', '#1F9F97'], direction: [0, 0, 1, 0.4] },
      at(96, 2, art('spouting-whale', 40)),
    ),

  'corner-spark': () => corner(spark(16, 'gold')),
  'corner-heart': () => corner(heart(13, 'rose')),
  'corner-blossom': () => corner(art('cherry-blossom', 15)),

  ...Object.fromEntries(clanTones.map((tone, i) => [`clan-${i + 1}`, () => clanBadge(tone)])),
};

/** A decoration by its name, or a medal with anything on it: `medal-rocket`. */
export function drawDecoration(name: string): string {
  // A name without the prefix stays as it is, which is how the check for medals tells the two
  // apart.
  const thing = name.replace(/^medal-/, '');
  // The length of the name picks the tone, so a medal looks the same each time: "rocket" has 6
  // letters, and 6 % 8 = 6 gives blue.
  const tone = tones[thing.length % tones.length] ?? 'gold';
  // The prefix alone is not enough, as the icon set must have the thing too. Otherwise the full
  // name is looked up among the decorations.
  const isMedal = thing !== name && entryOf(icons.icons, thing);
  const draw = isMedal ? () => medal(tone, thing) : entryOf(decorations, name);
  if (!draw) throw notThere();
  const drawn = draw();
  // Only the first frame is drawn, and a picture without frames gets empty content.
  return toSvg(drawn, drawn.frames[0] ?? '');
}
