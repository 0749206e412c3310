/*
 * Draws people with headphones as strings of SVG, from a description of their colours, hair and
 * face. `person` builds the parts around 0,0 and joins them from back to front; `roundPortrait`
 * sets the result on a coloured disc. Hair comes from the table `cuts`, whose entries are
 * functions that wait for a colour, in up to two layers: one behind the head and one before it. A
 * new cut needs a name in `Cut` and an entry in that table, which the compiler checks.
 */
import { gradient } from './picture';
import { at, disc, inDisc, mirrored, path, ring, stroke } from './shapes';
import { type Paint, paint } from './tones';

const ink = '#3B2A3C';

export type Cut =
  'long' | 'waves' | 'tail' | 'short' | 'quiff' | 'cropped' | 'curls' | 'bob' | 'bun' | 'scarf';

export interface Person {
  hair: Paint;
  skin: Paint;
  shirt: Paint;
  /** `none` is a mere outline of somebody. */
  cut: Cut | 'none';
  /**
   * In the colour of the hair. It also turns the closed smile white, which would be hard to see on
   * it in ink; a laughing mouth has colours of its own and stays as it is.
   */
  beard?: boolean;
  glasses?: boolean;
  /** Somebody smiles with closed eyes unless told otherwise. */
  looksUp?: boolean;
  laughs?: boolean;
  freckles?: boolean;
  /**
   * White if left out.
   */
  headphones?: Paint;
  /** The colours behind. */
  ground: readonly string[];
}

/** The two who stand for members without a picture. */
export const girl: Person = {
  hair: '#4A2545',
  skin: '#FFDCC4',
  shirt: '#FFF1E8',
  cut: 'long',
  ground: ['#F7A8B8', '#B4527F'],
};
export const boy: Person = {
  hair: '#262B52',
  skin: '#F6C9A6',
  shirt: '#EEF3FF',
  cut: 'short',
  ground: ['#8FB4F5', '#4A4FA8'],
};

/**
 * A radius of 73 shows the person at natural size, one of 36.5 at half of it and moved down by
 * 6.2. The shoulders, which end at 88, then reach to about 1.4 times the radius, so that no gap
 * shows below them.
 */
export const roundPortrait = (who: Person, radius: number) =>
  inDisc(
    radius,
    disc(radius, gradient(who.ground)) + at(0, radius * 0.17, person(who), { scale: radius / 73 }),
  );

/**
 * `curl`, `shape` and `together` return functions of the colour, so the table below is built once
 * and serves hair of every colour.
 */
const curl = (x: number, y: number, radius: number) => (hair: Paint) =>
  at(x, y, disc(radius, hair));
const shape = (d: string) => (hair: Paint) => path(d, hair);
/**
 * The first piece lies undermost.
 */
const together =
  (...pieces: ((hair: Paint) => string)[]) =>
  (hair: Paint) =>
    pieces.map((piece) => piece(hair)).join('');

const parted = shape(
  'M-32-4C-36-36-20-52 2-52C24-52 36-36 32-4C30-18 22-27 12-32C2-22-18-18-32-4Z',
);

/** The hair behind the head, and the hair before it. */
const cuts: Record<Cut, { behind?: (hair: Paint) => string; before: (hair: Paint) => string }> = {
  long: {
    behind: shape(
      'M-41 6C-44-34-26-56 0-56S44-34 41 6C40 30 46 44 52 50C34 62-34 62-52 50C-46 44-40 30-41 6Z',
    ),
    before: parted,
  },
  waves: {
    behind: shape(
      'M-42 0C-46-36-26-58 0-58S46-36 42 0C52 8 40 18 46 27C56 36 46 48 50 56C32 64-32 64-50 56C-46 48-56 36-46 27C-40 18-52 8-42 0Z',
    ),
    before: shape('M-33 0C-36-36-18-54 0-54S36-36 33 0C30-14 24-24 0-38C-24-24-30-14-33 0Z'),
  },
  tail: {
    behind: together(
      shape('M22-40C48-62 68-38 58-14C52 4 62 14 52 26C36 14 38-6 34-20Z'),
      shape('M-34 4C-38-36-22-55 0-55S38-36 34 4Z'),
    ),
    before: shape('M-32-4C-36-40-18-53 0-53S36-40 32-4C30-20 22-28 8-30C-8-32-24-24-32-4Z'),
  },
  quiff: {
    before: shape(
      'M-31-4C-36-28-32-42-22-46C-26-58 4-72 24-60C38-52 36-26 31-4C30-16 28-24 22-29C6-24-12-25-21-31C-27-25-30-15-31-4Z',
    ),
  },
  cropped: {
    before: shape(
      'M-31-6C-35-38-19-51 0-51S35-38 31-6C30-14 29-19 27-23C14-31-14-31-27-23C-29-19-30-14-31-6Z',
    ),
  },
  short: {
    before: shape(
      'M-31-2C-38-42-19-57 0-57S38-42 31-2C31-12 29-20 25-25C12-20-8-22-20-30C-26-25-30-14-31-2Z',
    ),
  },
  curls: {
    behind: together(
      ...[-160, -130, -100, -80, -50, -20, 5, 175].map((angle) => {
        // Degrees, counted from the right; as y grows downwards, negative ones lie above. -80 puts
        // a curl at about 6, -47, near the top of the head. No angle points down, which keeps the
        // neck free.
        const turn = (angle * Math.PI) / 180;
        return curl(Math.cos(turn) * 33, -16 + Math.sin(turn) * 31, 19);
      }),
    ),
    before: together(...[-24, -12, 1, 14, 25].map((x) => curl(x, -38 + (x * x) / 60, 10.5))),
  },
  bob: {
    behind: shape(
      'M-40-2C-42-38-24-57 0-57S42-38 40-2C40 14 42 24 38 32C20 40-20 40-38 32C-42 24-40 14-40-2Z',
    ),
    before: shape(
      'M-31-6C-34-40-18-53 0-53S34-40 31-6C31-14 30-18 29-22Q0-15-29-22C-30-18-31-14-31-6Z',
    ),
  },
  bun: {
    behind: together(curl(0, -66, 16), shape('M-34 4C-38-36-22-55 0-55S38-36 34 4Z')),
    before: parted,
  },
  scarf: {
    before: shape(
      'M-37 4C-39-34-23-56 0-56S39-34 37 4C37 26 40 40 56 52C40 78-40 78-56 52C-40 40-37 26-37 4ZM-25-6V2C-25 18-14 28 0 28S25 18 25 2V-6C25-24 15-34 0-34S-25-24-25-6Z',
    ),
  },
};

/** Somebody who listens: head and shoulders, 160 points wide, resting on the lower edge at 80. */
export function person(who: Omit<Person, 'ground'>) {
  const { hair, skin, shirt, cut, beard, glasses, looksUp, laughs, freckles } = who;
  const neck =
    path('M-13 20H13V48A13 13 0 0 1-13 48Z', skin) +
    path('M-13 27Q0 40 13 27V34Q0 47-13 34Z', ink, 0.12);
  const shoulders = path('M-64 88C-64 62-44 50-22 46Q0 62 22 46C44 50 64 62 64 88Z', shirt);
  // Has to come before the lookup in `cuts`, which has no entry for 'none'. Face, hair and
  // headphones are all left out here.
  if (cut === 'none')
    return `${neck + shoulders}<ellipse cy="-10" rx="33" ry="40" fill="${paint(skin)}"/>`;
  const face = path('M-29-14C-29-36-16-45 0-45S29-36 29-14V0C29 19 15 31 0 31S-29 19-29 0Z', skin);
  // Laid over the face but under the features, so that the mouth stays visible.
  const chin = path(
    'M-29-4C-29 20-15 34 0 34S29 20 29-4C27 6 22 9 14 7Q0 3-14 7C-22 9-27 6-29-4Z',
    hair,
  );
  // Each part is chosen by itself, so open eyes go with a closed smile as well as with a laugh.
  // Eyes and freckles are given for the left side and mirrored.
  const features =
    (looksUp
      ? mirrored(at(-13, -3, disc(3.6, ink)) + at(-11.9, -4.2, disc(1, 'white')))
      : stroke('M-18-1Q-13-6-8-1M8-1Q13-6 18-1', 2.8, ink)) +
    (laughs
      ? path('M-9 11Q0 14 9 11Q8 23 0 23T-9 11Z', '#7A2B3D') +
        path('M-7 12Q0 14 7 12V14.5Q0 16.5-7 14.5Z', 'white')
      : stroke('M-6 13Q0 19 6 13', 2.8, beard ? '#FFFFFF' : ink)) +
    (freckles
      ? mirrored(
          [
            [-20, 4],
            [-16, 7],
            [-12, 4],
          ]
            .map(([x = 0, y = 0]) => at(x, y, disc(1.1, '#B5653F', 0.7)))
            .join(''),
        )
      : '') +
    at(-19, 8, disc(4.6, '#FF7A7A', 0.28)) +
    at(19, 8, disc(4.6, '#FF7A7A', 0.28));
  // The rings have the same centre as the open eyes. Around -13 and 13, a radius of 9.5 reaches to
  // -3.5 and 3.5, where the bridge from -4 to 4 meets them.
  const lenses = mirrored(at(-13, -3, ring(9.5, 2.4, ink))) + stroke('M-4-4Q0-6 4-4', 2.4, ink);
  // Read from `who`, since the name `headphones` stands for the finished drawing here.
  const colour = who.headphones ?? 'white';
  const headphones =
    stroke('M-33-2C-36-38-20-59 0-59S36-38 33-2', 5.5, colour) +
    mirrored(`<rect x="27.5" y="-12" width="13" height="26" rx="6.5" fill="${paint(colour)}"/>`);
  const { behind, before } = cuts[cut];
  // From back to front: hair behind, then neck, shoulders and face, with glasses over the eyes and
  // the front hair over the glasses. Cuts without hair behind give undefined, and a beard or
  // glasses not wanted may give false, which `join` would write out as a word; the filter drops
  // both.
  return [
    behind?.(hair),
    neck,
    shoulders,
    face,
    beard && chin,
    features,
    glasses && lenses,
    before(hair),
    headphones,
  ]
    .filter(Boolean)
    .join('');
}
