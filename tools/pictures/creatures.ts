/*
 * Draws the mark, a cat's head and a person with headphones, each as a string of SVG elements
 * around 0,0 for use in a larger picture. The three share only the helpers of `shapes` and the ink
 * colour. Since SVG paints in the order of its elements, the order in which strings are joined
 * decides what covers what. For the cat, a mood selects eyes and mouth from two tables; for a
 * person, `cut` selects the hair, or a plain outline.
 */
import { at, disc, mirrored, path, stroke } from './shapes';
import { type Paint, paint } from './tones';

const ink = '#3B2A3C';

/** The mark: two speech bubbles that hold each other and make an O. 68 points in size. */
const bubble =
  'M0-34A34 34 0 0 0-34 0V27A7 7 0 0 0-27 34H-7.9A12 12 0 0 1-6.2 14.7A16 16 0 0 1 0-16A9 9 0 0 0 0-34Z';

/**
 * The second bubble is the first, turned by half a circle around 0,0. Together they reach from -34
 * to 34, hence the 68: a size of 34 scales them by 0.5.
 */
export const mark = (size: number, one: Paint = 'ember', other: Paint = 'violet') =>
  at(0, 0, path(bubble, one) + at(0, 0, path(bubble, other), { turn: 180 }), { scale: size / 68 });

export type Mood = 'awake' | 'happy' | 'asleep' | 'upset' | 'sad' | 'wink';

/**
 * Open eyes are placed one by one, not mirrored, so that both glints sit at the upper right, as
 * from one light.
 */
const eyes: Record<Mood, string> = {
  awake: [-17, 17].map((x) => at(x, 4, disc(5.6, ink) + at(1.8, -2, disc(1.9, 'white')))).join(''),
  happy: stroke('M-23 6Q-17-1-11 6M11 6Q17-1 23 6', 3.4, ink),
  asleep: stroke('M-24 4Q-17 10-10 4M10 4Q17 10 24 4', 3.4, ink),
  upset:
    stroke('M-23-3L-12 2M23-3L12 2', 3.4, ink) + at(-16, 7, disc(4, ink)) + at(16, 7, disc(4, ink)),
  sad:
    stroke('M-24-1Q-18-5-12-5M24-1Q18-5 12-5', 3, ink) +
    [-17, 17].map((x) => at(x, 5, disc(4.8, ink) + at(1.4, -1.6, disc(1.7, 'white')))).join('') +
    path('M26 12C30 18 30 22 26.500 22S22 18 26 12Z', 'blue'),
  wink:
    at(-17, 4, disc(5.6, ink) + at(1.8, -2, disc(1.9, 'white'))) +
    stroke('M11 6Q17-1 23 6', 3.4, ink),
};

/**
 * Only the lines: `cat` gives them their width and ink. A middle point below the ends makes a
 * smile, one above them a frown: 'upset' starts at 20 and rises to 17 in the middle.
 */
const mouths: Record<Mood, string> = {
  awake: 'M-6 15Q-3 19 0 15Q3 19 6 15',
  happy: 'M-6 15Q-3 19 0 15Q3 19 6 15',
  wink: 'M-6 15Q-3 19 0 15Q3 19 6 15',
  asleep: 'M-4 16Q0 19 4 16',
  upset: 'M-7 20Q0 14 7 20',
  sad: 'M-5 19Q0 15 5 19',
};

/** The app's cat, who listens to everybody. The head is 88 points wide. */
export function cat(mood: Mood, { headphones = true, fur = 'cream' as Paint } = {}) {
  const ear = path('M-41-2C-45-24-43-38-38-41C-33-43-20-35-10-27Z', fur);
  const innerEar = path('M-36-12C-38-24-37-31-35-33C-32-34-26-30-20-26Z', 'rose', 0.7);
  // The order is that of the layers: the band lies behind ears and head, while the cups come last
  // and cover the fur. Their fill needs a gradient with the id `ember` in the surrounding SVG.
  return (
    (headphones ? stroke('M-46 8C-47-22-29-39.500 0-39.500S47-22 46 8', 7, 'ember') : '') +
    mirrored(ear + innerEar) +
    path('M0-31C28-31 44-14 44 6C44 27 24 37 0 37S-44 27-44 6C-44-14-28-31 0-31Z', fur) +
    mirrored(at(-28, 15, `<ellipse rx="6.500" ry="4" fill="#FF8E8E" opacity=".45"/>`)) +
    eyes[mood] +
    path(
      'M-3.500 10.500H3.500Q4.500 11 3.600 12.300L1 14.500Q0 15.200-1 14.500L-3.600 12.300Q-4.500 11-3.500 10.500Z',
      '#E8607F',
    ) +
    stroke(mouths[mood], 2.4, ink) +
    (headphones
      ? mirrored(`<rect x="-53" y="-7" width="15" height="29" rx="7.500" fill="url(#ember)"/>`)
      : '')
  );
}

/**
 * All colours are required, though with the cut 'none' the hair's is not drawn.
 */
export interface Person {
  hair: Paint;
  skin: Paint;
  shirt: Paint;
  /** `none` is a mere outline of somebody. */
  cut: 'long' | 'short' | 'none';
}

/** Somebody who listens: head and shoulders, 160 points wide, resting on the lower edge at 80. */
export function person({ hair, skin, shirt, cut }: Person) {
  const long = path(
    'M-41 6C-44-34-26-56 0-56S44-34 41 6C40 30 46 44 52 50C34 62-34 62-52 50C-46 44-40 30-41 6Z',
    hair,
  );
  const neck =
    path('M-13 20H13V48A13 13 0 0 1-13 48Z', skin) +
    path('M-13 27Q0 40 13 27V34Q0 47-13 34Z', ink, 0.12);
  const shoulders = path('M-64 88C-64 62-44 50-22 46Q0 62 22 46C44 50 64 62 64 88Z', shirt);
  const face = path('M-29-14C-29-36-16-45 0-45S29-36 29-14V0C29 19 15 31 0 31S-29 19-29 0Z', skin);
  // Whatever isn't 'long' gets the short fringe, 'none' too, but `person` returns before that one
  // is used.
  const fringe =
    cut === 'long'
      ? path('M-32-4C-36-36-20-52 2-52C24-52 36-36 32-4C30-18 22-27 12-32C2-22-18-18-32-4Z', hair)
      : path(
          'M-31-2C-38-42-19-57 0-57S38-42 31-2C31-12 29-20 25-25C12-20-8-22-20-30C-26-25-30-14-31-2Z',
          hair,
        );
  const features =
    stroke('M-18-1Q-13-6-8-1M8-1Q13-6 18-1', 2.8, ink) +
    stroke('M-6 13Q0 19 6 13', 2.8, ink) +
    at(-19, 8, disc(4.6, '#FF7A7A', 0.28)) +
    at(19, 8, disc(4.6, '#FF7A7A', 0.28));
  const headphones =
    stroke('M-33-2C-36-38-20-59 0-59S36-38 33-2', 5.5, 'white') +
    [-1, 1]
      .map((side) =>
        at(
          side * 34,
          1,
          `<rect x="-6.500" y="-13" width="13" height="26" rx="6.500" fill="#fff"/>`,
        ),
      )
      .join('');
  // An ellipse takes the place of face, hair and headphones. It is written by hand, so the colour
  // has to go through `paint` first.
  if (cut === 'none')
    return `${neck + shoulders}<ellipse cy="-10" rx="33" ry="40" fill="${paint(skin)}"/>`;
  // Long hair comes first, to fall behind neck and shoulders; the fringe comes after the face, to
  // cover the forehead, and the headphones lie over both.
  return (cut === 'long' ? long : '') + neck + shoulders + face + features + fringe + headphones;
}
