import { gradient } from './picture';
import { at, disc, inDisc, mirrored, path, ring, stroke } from './shapes';
import { type Paint, paint } from './tones';

const ink = '#3B2A3C';

type Cut = 'long' | 'short' | 'curls' | 'bob' | 'bun' | 'scarf';

export interface Person {
  hair: Paint;
  skin: Paint;
  shirt: Paint;
  /** `none` is a mere outline of somebody. */
  cut: Cut | 'none';
  beard?: boolean;
  glasses?: boolean;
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

export const roundPortrait = (who: Person, radius: number) =>
  inDisc(
    radius,
    disc(radius, gradient(who.ground)) + at(0, radius * 0.17, person(who), { scale: radius / 73 }),
  );

const curl = (x: number, y: number, radius: number) => (hair: Paint) =>
  at(x, y, disc(radius, hair));
const shape = (d: string) => (hair: Paint) => path(d, hair);
const together =
  (...pieces: ((hair: Paint) => string)[]) =>
  (hair: Paint) =>
    pieces.map((piece) => piece(hair)).join('');

const parted = shape(
  'M-32-4C-36-36-20-52 2-52C24-52 36-36 32-4C30-18 22-27 12-32C2-22-18-18-32-4Z',
);

/** What of the hair lies behind the head, and what before it. */
const cuts: Record<Cut, { behind?: (hair: Paint) => string; before: (hair: Paint) => string }> = {
  long: {
    behind: shape(
      'M-41 6C-44-34-26-56 0-56S44-34 41 6C40 30 46 44 52 50C34 62-34 62-52 50C-46 44-40 30-41 6Z',
    ),
    before: parted,
  },
  short: {
    before: shape(
      'M-31-2C-38-42-19-57 0-57S38-42 31-2C31-12 29-20 25-25C12-20-8-22-20-30C-26-25-30-14-31-2Z',
    ),
  },
  curls: {
    behind: together(
      ...[-160, -130, -100, -80, -50, -20, 5, 175].map((angle) => {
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
export function person({ hair, skin, shirt, cut, beard, glasses }: Omit<Person, 'ground'>) {
  const neck =
    path('M-13 20H13V48A13 13 0 0 1-13 48Z', skin) +
    path('M-13 27Q0 40 13 27V34Q0 47-13 34Z', ink, 0.12);
  const shoulders = path('M-64 88C-64 62-44 50-22 46Q0 62 22 46C44 50 64 62 64 88Z', shirt);
  if (cut === 'none')
    return `${neck + shoulders}<ellipse cy="-10" rx="33" ry="40" fill="${paint(skin)}"/>`;
  const face = path('M-29-14C-29-36-16-45 0-45S29-36 29-14V0C29 19 15 31 0 31S-29 19-29 0Z', skin);
  const chin = path(
    'M-29-4C-29 20-15 34 0 34S29 20 29-4C27 6 22 9 14 7Q0 3-14 7C-22 9-27 6-29-4Z',
    hair,
  );
  const features =
    stroke('M-18-1Q-13-6-8-1M8-1Q13-6 18-1', 2.8, ink) +
    stroke('M-6 13Q0 19 6 13', 2.8, beard ? '#FFFFFF' : ink) +
    at(-19, 8, disc(4.6, '#FF7A7A', 0.28)) +
    at(19, 8, disc(4.6, '#FF7A7A', 0.28));
  const lenses = mirrored(at(-13, -3, ring(9.5, 2.4, ink))) + stroke('M-4-4Q0-6 4-4', 2.4, ink);
  const headphones =
    stroke('M-33-2C-36-38-20-59 0-59S36-38 33-2', 5.5, 'white') +
    mirrored(`<rect x="27.5" y="-12" width="13" height="26" rx="6.5" fill="#fff"/>`);
  const { behind, before } = cuts[cut];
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
