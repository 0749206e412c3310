import { shield } from './heraldry';
import { gradient, type Picture, square } from './picture';
import { at, disc, glyph, path, ring, stroke } from './shapes';
import { text } from './text';
import type { Paint, Tone } from './tones';

/*
 * Every family of levels has an outline of its own, so that families are told apart by shape
 * and levels by colour and sign, even at 12 points. All badges are drawn on 32 points: a bright rim
 * around a ground that is dark enough for what stands on it.
 */

/** The colours of a level: those of its rim, and those under its number. */
export interface Enamel {
  rim: Tone;
  ground: readonly string[];
}

/** One for each level, for all families that number theirs. */
export const enamels: readonly Enamel[] = [
  { rim: 'mint', ground: ['#178A5E', '#084A36'] },
  { rim: 'sea', ground: ['#127D92', '#07414F'] },
  { rim: 'blue', ground: ['#2E68E4', '#143590'] },
  { rim: 'violet', ground: ['#7648E6', '#3A1F8E'] },
  { rim: 'rose', ground: ['#D02E76', '#7C1247'] },
  { rim: 'ember', ground: ['#D6413F', '#84182F'] },
  { rim: 'silver', ground: ['#5A5F78', '#22242F'] },
  { rim: 'gold', ground: ['#A8620F', '#5C2E05'] },
];

/** Pictures by their level, from 1 on. */
export const numbered = <Prefix extends string, N extends number>(
  prefix: Prefix,
  pictures: Picture[],
) =>
  Object.fromEntries(pictures.map((one, i) => [prefix + (i + 1), one])) as Record<
    `${Prefix}${N}`,
    Picture
  >;

/** A badge's drawing, for use in something larger. */
export const body = ({ frames: [frame = ''] }: Picture) => frame;

const digit = (level: number, size = 20) => text(`${level}`, { size });

const outlines = { shield: 'shield-fill', seal: 'seal-fill' };

/** An outline in a tone with a lit rim. */
export const shaped = (outline: keyof typeof outlines, tone: Paint, rim: Paint = 'white') =>
  glyph(outlines[outline], 38, rim) + glyph(outlines[outline], 33, tone);

const corner = (place: number, radius: number) => {
  const angle = (place * Math.PI) / 3;
  return `${(Math.sin(angle) * radius).toFixed(2)} ${(-Math.cos(angle) * radius).toFixed(2)}`;
};
const hexagon = (radius: number) =>
  `M${[0, 1, 2, 3, 4, 5].map((i) => corner(i, radius)).join('L')}Z`;

/** How much light each side of a stone catches, clockwise from the upper right one. */
const facets: [Paint, number][] = [
  ['white', 0.34],
  ['#000000', 0.06],
  ['#000000', 0.3],
  ['#000000', 0.22],
  ['white', 0.16],
  ['white', 0.66],
];

/** A cut stone. */
const stone = ({ rim, ground }: Enamel, content: string) =>
  path(hexagon(15.2), rim) +
  stroke(hexagon(15.2), 1.2, rim) +
  facets
    .map(([light, opacity], i) =>
      path(
        `M${corner(i, 15.6)}L${corner(i + 1, 15.6)}L${corner(i + 1, 11.4)}L${corner(i, 11.4)}Z`,
        light,
        opacity,
      ),
    )
    .join('') +
  path(hexagon(11.6), gradient(ground)) +
  content;

export const levelBadge = (level: number, enamel: Enamel) =>
  square(32, stone(enamel, digit(level, 19)));

export const nobleBadge = (sign: string, metal: Tone, colours: readonly string[]) =>
  square(32, shield(metal, colours), at(0, 0.6, sign, { scale: 0.76 }));

/** A voice that carries: arcs around a disc. */
export const streamerBadge = (level: number, { rim, ground }: Enamel) =>
  square(
    32,
    stroke('M-8.6-12A14.7 14.7 0 0 0-8.6 12M8.6-12A14.7 14.7 0 0 1 8.6 12', 2.5, rim),
    disc(11.6, gradient(ground)),
    ring(11, 1.2, rim, 0.9),
    digit(level, 19),
  );

export const contractedBadge = (level: number, { ground }: Enamel) =>
  square(32, shaped('seal', gradient(ground), 'gold'), digit(level, 19));

export const medal = (size: number, tone: Tone, content: string) =>
  square(
    size,
    at(
      0,
      0,
      path('M-9-16L-3 0H3L9-16H3L0-8L-3-16Z', 'ember') +
        at(0, 4, disc(11, tone) + ring(9.4, 1.2, 'white', 0.6) + content),
      { scale: size / 32 },
    ),
  );
