/*
 * Draws the cat test: its background, a key visual, six questions, a loading picture, eleven
 * results and two small hearts. Questions and results are kept as lists of data, and numbered
 * turns each list into pictures whose names end in the place in the list, starting at 1.
 * Reordering a list therefore changes which picture a name stands for. The pieces of fur are SVG
 * text that a result hands on to the cat.
 */
import { cat } from '../../../tools/pictures/cat';
import { glow, gradient, type Picture, picture, square } from '../../../tools/pictures/picture';
import {
  art,
  at,
  box,
  disc,
  glyph,
  mirrored,
  path,
  ring,
  stroke,
} from '../../../tools/pictures/shapes';
import { heart, rays, spark } from '../../../tools/pictures/things';
import type { Paint } from '../../../tools/pictures/tones';
import { scattered } from './shared';

/**
 * Taken from the first parameter of cat, so a mood that cat does not accept fails to compile in
 * the lists below.
 */
type Mood = Parameters<typeof cat>[0];

/**
 * Size and turn come from the index, so the pattern is the same on each build. Sizes run through
 * 26, 34 and 42, and turns stay between -45 and 44: index 0 gives -45, index 1 gives 2, index 2
 * gives 94 % 90 - 45 = -41. The inner at turns a paw about its own middle before scattered moves
 * it into place.
 */
const paws = (count: number, width: number, height: number) =>
  scattered(count, width, height, (i) =>
    at(0, 0, glyph('paw-print-fill', 26 + (i % 3) * 8), {
      turn: ((i * 47) % 90) - 45,
      opacity: 0.06,
    }),
  );

/** The cat of a question, with what the question is about. */
const asked = (mood: Mood, thing: string) =>
  picture(
    240,
    150,
    disc(74, glow('#FFC98F55', '#FFC98F00')),
    at(-26, 8, cat(mood), { scale: 1.15 }),
    at(62, 24, art(thing, 62), { turn: 8 }),
    at(74, -38, spark(14, 'gold')),
  );

/**
 * The place here is the number in the name, so the second pair, the sleeping cat with the couch,
 * becomes question_cat_2.
 */
const questions: readonly (readonly [Mood, string])[] = [
  ['awake', 'telephone'],
  ['asleep', 'couch-and-lamp'],
  ['wink', 'mobile-phone-with-arrow'],
  ['awake', 'teacup-without-handle'],
  ['happy', 'heart-with-ribbon'],
  ['happy', 'studio-microphone'],
];

/**
 * Only the left cheek's stripes are written out, and mirrored supplies the other side. The three
 * on the forehead already lie evenly about 0, so they stay outside it.
 */
const stripes = (colour: Paint) =>
  mirrored(stroke('M-44 6L-30 4M-43 18L-31 14', 4.5, colour)) +
  stroke('M0-32V-17M-12-31V-20M12-31V-20', 4.5, colour);
/**
 * The colour goes into the fill attribute as it stands, without passing through a shape helper;
 * both uses give a hex value.
 */
const mask = (colour: Paint) => at(0, 13, `<ellipse rx="25" ry="22" fill="${colour}"/>`);
/**
 * The two sides differ in shape and colour, so each is written out in full.
 */
const patches =
  path('M-50-40H-4Q-2-14-22-4T-50-4Z', '#E58A3C') + path('M50-40H16Q12-18 28-8T50-8Z', '#4A3A3F');
/**
 * A finished string, not a function, because its colour is the same on each cat that wears it.
 */
const bib = path('M-24 40Q-20 8 0-2Q20 8 24 40Z', 'white');

interface Kind {
  ground: readonly [string, string];
  mood: Mood;
  fur: Paint;
  /**
   * SVG text, so several can be joined, as stripes and bib are for the cat with the leaf. Left
   * out, the cat has fur alone.
   */
  marks?: string;
  thing: string;
}

/** In the order of the score, from the cat that is almost a dog to the one that is nothing but a cat. */
const kinds: readonly Kind[] = [
  {
    ground: ['#F7B267', '#C45B3C'],
    mood: 'happy',
    fur: '#F5A14B',
    marks: stripes('#D9772B'),
    thing: 'bone',
  },
  {
    ground: ['#8FB4F5', '#4A4FA8'],
    mood: 'awake',
    fur: '#F3E3CC',
    marks: mask('#A98268'),
    thing: 'megaphone',
  },
  { ground: ['#9FC3D9', '#3F5F85'], mood: 'asleep', fur: '#A9B7C9', thing: 'open-book' },
  {
    ground: ['#F5D27C', '#B8743A'],
    mood: 'wink',
    fur: '#FFF6EC',
    marks: patches,
    thing: 'musical-notes',
  },
  {
    ground: ['#F7A8B8', '#B4527F'],
    mood: 'asleep',
    fur: '#F2B880',
    marks: bib,
    thing: 'couch-and-lamp',
  },
  { ground: ['#8FE0C8', '#2F7A7C'], mood: 'happy', fur: '#B8BCC8', marks: bib, thing: 'cookie' },
  {
    ground: ['#FFC98F', '#C4553F'],
    mood: 'awake',
    fur: '#DDA06A',
    thing: 'magnifying-glass-tilted-right',
  },
  {
    ground: ['#A0EBAE', '#1F7A5A'],
    mood: 'wink',
    fur: '#E9C08A',
    marks: stripes('#8A5A34'),
    thing: 'yarn',
  },
  {
    ground: ['#C7A6FF', '#6A45B8'],
    mood: 'happy',
    fur: '#FFF6EC',
    marks: mask('#D9C3B4'),
    thing: 'ribbon',
  },
  {
    ground: ['#B7C98F', '#4C6B3F'],
    mood: 'awake',
    fur: '#B98A62',
    marks: stripes('#7A5438') + bib,
    thing: 'fallen-leaf',
  },
  { ground: ['#7A6FD0', '#2A2350'], mood: 'wink', fur: '#5A5570', thing: 'crown' },
];

/**
 * Layers go from back to front: ground, rays, pale disc, cat, thing, sparks. The crown is told
 * apart by its name and set upright above the head at -72; other things lie to the lower right,
 * turned by 10. Renaming the crown in the list would send it to the side with them.
 */
const portrait = ({ ground, mood, fur, marks, thing }: Kind) =>
  picture(
    340,
    230,
    box(340, 230, 0, gradient(ground, [0, 0, 0, 1])),
    rays(18, 200, '#FFFFFF38', '#FFFFFF00'),
    disc(92, 'white', 0.16),
    at(0, 12, cat(mood, { fur, marks }), { scale: 1.6 }),
    thing === 'crown' ? at(0, -72, art(thing, 66)) : at(98, 56, art(thing, 66), { turn: 10 }),
    at(-112, -62, spark(20, 'gold')),
    at(118, -70, spark(14)),
  );

/**
 * Draws each entry once and numbers from 1, so the eleven kinds end in 1 to 11. The draw function
 * gets the entry without its place; an empty list gives an empty object.
 */
const numbered = <T>(prefix: string, all: readonly T[], draw: (one: T) => Picture) =>
  Object.fromEntries(all.map((one, i) => [`${prefix}${i + 1}`, draw(one)]));

/** The cat test: a lamp-lit teal. */
export const cats: Record<string, Picture> = {
  img_orlem_cat_divination_cat_bg: picture(
    390,
    844,
    box(390, 844, 0, gradient(['#0E2A33', '#12404A', '#0B1B26'], [0, 0, 0, 1])),
    at(0, -300, disc(280, glow('#FFC98F3A', '#FFC98F00'))),
    paws(26, 400, 844),
  ),
  img_orlem_cat_event_divination_key_visual: picture(
    326,
    340,
    disc(160, glow('#FFC98F66', '#FFC98F00')),
    rays(18, 156, '#FFE49B40', '#FFE49B00'),
    ring(118, 2, 'gold', 0.6),
    at(0, 0, cat('awake'), { scale: 2.1 }),
    at(96, 84, art('magnifying-glass-tilted-left', 112)),
    at(-110, -96, art('yarn', 54)),
    at(112, -100, art('fish', 54)),
    at(-116, 92, art('paw-prints', 52), { turn: -16 }),
    at(0, -150, spark(24, 'gold')),
  ),
  ...numbered('img_orlem_cat_divination_question_cat_', questions, ([mood, thing]) =>
    asked(mood, thing),
  ),
  img_orlem_cat_divination_loading_bg: picture(
    260,
    200,
    disc(98, glow('#FFC98F55', '#FFC98F00')),
    at(0, 10, cat('wink'), { scale: 1.5 }),
    at(52, 34, art('magnifying-glass-tilted-left', 92)),
  ),
  ...numbered('img_orlem_cat_divination_result_bg_', kinds, portrait),
  img_orlem_cat_divination_result_heart_full: square(16, heart(15, 'rose')),
  img_orlem_cat_divination_result_heart_blank: square(16, heart(15, '#E3D5CB')),
};
