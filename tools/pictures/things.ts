import { glow } from './picture';
import { at, disc, glyph, mirrored, path, stroke } from './shapes';
import type { Paint, Tone } from './tones';

const catShape =
  'M-7-6.5Q-6.5-7.5-5.5-7L-2.5-5H2.5L5.5-7Q6.5-7.5 7-6.5C7.6-4 8-2 8 .5C8 5 4.5 7 0 7S-8 5-8 .5C-8-2-7.6-4-7-6.5Z';

/** The app's coin: a tin of cat food, 44 points wide. */
export const can = (tone: Tone = 'gold') =>
  path('M-21-9V10C-21 20 21 20 21 10V-9Z', tone) +
  path('M-21-4V8C-21 18 21 18 21 8V-4C21 6-21 6-21-4Z', '#7A3B12', 0.16) +
  `<ellipse cy="-9" rx="21" ry="8" fill="#FFF3D2"/><ellipse cy="-8.5" rx="16.5" ry="5.4" fill="#E9B45C"/>` +
  stroke('M-5-8.5H5', 2.6, '#FFF3D2') +
  at(0, 7.5, path(catShape, '#7A3B12'), { scale: 0.95 });

/** The same tin in one colour, for the icon font: 256 points wide, the cat is cut out. */
export const canOutline =
  at(0, -58, '<ellipse rx="104" ry="38"/>') +
  '<path d="M-104-34V52C-104 108 104 108 104 52V-34C84 8-84 8-104-34Z"/>' +
  `<path transform="translate(0 50) scale(4.6)" d="${catShape}"/>`;

/** Tins in a pile: more of them look like more. */
export function cans(count: 1 | 3 | 6) {
  const places: Record<typeof count, [number, number][]> = {
    1: [[0, 0]],
    3: [
      [0, -17],
      [-23, 13],
      [23, 13],
    ],
    6: [
      [0, -36],
      [-22, -10],
      [22, -10],
      [-44, 17],
      [0, 17],
      [44, 17],
    ],
  };
  return places[count].map(([x, y]) => at(x, y, can())).join('');
}

/** The other coin, 40 points wide. */
export const pearl =
  disc(20, 'url(#pearl)' as Paint) +
  `<ellipse cx="-6.5" cy="-8.5" rx="6" ry="4.2" transform="rotate(-35 -6.5 -8.5)" fill="#fff"/>` +
  stroke('M-13 9A16 16 0 0 0 13 9', 2, 'white', 0.5);

/** A capsule from the toy machine, 40 points wide. */
export const capsule = (tone: Tone) =>
  path('M-20 0A20 20 0 0 1 20 0Z', 'white', 0.92) +
  path('M-20 0A20 20 0 0 0 20 0Z', tone) +
  path('M-20-2H20V2H-20Z', '#2B2233', 0.85) +
  stroke('M-12-9A15 15 0 0 1-5-14', 3, 'silver');

/** 48 points wide. */
export const chest = (tone: Tone = 'violet') =>
  path('M-24-2V15Q-24 20-19 20H19Q24 20 24 15V-2Z', tone) +
  path('M-24-4C-24-15-17-20-9-20H9C17-20 24-15 24-4Z', tone) +
  path('M-24-5H24V1H-24Z', '#1D1430', 0.5) +
  path('M-15-19L-9-20V20H-15ZM15-19L9-20V20H15Z', 'gold') +
  path('M-6-8H6V4Q6 9 0 9T-6 4Z', 'gold') +
  at(0, -1, disc(2, '#5A3210') + path('M-1 0H1L1.6 5H-1.6Z', '#5A3210'));

/** Low and wide, to sit on a head; 48 by 24 points. */
export const crown = (tone: Tone = 'gold') =>
  path(
    'M-20 11L-23-4Q-23-7-20-5.5L-10-1L-2-9.5Q0-11 2-9.5L10-1L20-5.5Q23-7 23-4L20 11Q0 7-20 11Z',
    tone,
  ) +
  [
    [-22, -6],
    [0, -10],
    [22, -6],
  ]
    .map(([x = 0, y = 0]) => at(x, y, disc(2.6, tone)))
    .join('') +
  at(0, 4, disc(2.2, 'white', 0.85));

export const heart = (size: number, colour: Paint) =>
  at(
    0,
    0,
    path(
      'M0 44C-24 27-46 8-46-14C-46-32-33-42-21-42C-11-42-4-37 0-29C4-37 11-42 21-42C33-42 46-32 46-14C46 8 24 27 0 44Z',
      colour,
    ),
    { scale: size / 92 },
  );

/** Four-pointed light, for accents. */
export const spark = (size: number, colour: Paint = 'white', opacity = 1) =>
  at(0, 0, path('M0-10Q1.5-1.5 10 0Q1.5 1.5 0 10Q-1.5 1.5-10 0Q-1.5-1.5 0-10Z', colour, opacity), {
    scale: size / 20,
  });

/** Leaves along both sides of a ring, from its foot upwards. */
export const wreath = (radius: number, tone: Tone, leaf: number, leaves: number) =>
  mirrored(
    Array.from({ length: leaves }, (_, i) =>
      at(0, 0, at(0, radius, glyph('leaf-fill', leaf, tone), { turn: 45 }), {
        turn: -(i + 1.1) * (leaf / radius) * 46,
      }),
    ).join(''),
  );

/** Light that breaks out from behind something. */
export function rays(count: number, radius: number, ...colours: string[]) {
  const half = Math.PI / count / 2.2;
  const point = (angle: number) =>
    `${(Math.sin(angle) * radius).toFixed(1)} ${(-Math.cos(angle) * radius).toFixed(1)}`;
  const beams = Array.from({ length: count }, (_, i) => {
    const angle = (i * 2 * Math.PI) / count;
    return `M0 0L${point(angle - half)}L${point(angle + half)}Z`;
  });
  return path(beams.join(''), glow(...colours));
}
