import { gradient } from './picture';
import { at, disc, inDisc, mirrored, path, stroke } from './shapes';
import { type Paint, paint } from './tones';

const ink = '#3B2A3C';

export interface Person {
  hair: Paint;
  skin: Paint;
  shirt: Paint;
  /** `none` is a mere outline of somebody. */
  cut: 'long' | 'short' | 'none';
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

/** Somebody who listens: head and shoulders, 160 points wide, resting on the lower edge at 80. */
export function person({ hair, skin, shirt, cut }: Omit<Person, 'ground'>) {
  const long = path(
    'M-41 6C-44-34-26-56 0-56S44-34 41 6C40 30 46 44 52 50C34 62-34 62-52 50C-46 44-40 30-41 6Z',
    hair,
  );
  const neck =
    path('M-13 20H13V48A13 13 0 0 1-13 48Z', skin) +
    path('M-13 27Q0 40 13 27V34Q0 47-13 34Z', ink, 0.12);
  const shoulders = path('M-64 88C-64 62-44 50-22 46Q0 62 22 46C44 50 64 62 64 88Z', shirt);
  const face = path('M-29-14C-29-36-16-45 0-45S29-36 29-14V0C29 19 15 31 0 31S-29 19-29 0Z', skin);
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
    mirrored(`<rect x="27.5" y="-12" width="13" height="26" rx="6.5" fill="#fff"/>`);
  if (cut === 'none')
    return `${neck + shoulders}<ellipse cy="-10" rx="33" ry="40" fill="${paint(skin)}"/>`;
  return (cut === 'long' ? long : '') + neck + shoulders + face + features + fringe + headphones;
}
