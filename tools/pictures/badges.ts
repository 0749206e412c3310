import { gradient, square } from './picture';
import { at, disc, glyph, path, ring, stroke } from './shapes';
import { text } from './text';
import type { Paint, Tone } from './tones';

/*
 * Every family of levels has an outline of its own, so that families are told apart by shape
 * and levels by colour and sign, even at 12 points. All badges are drawn on 32 points.
 */

const digit = (level: number, size = 20, colour: Paint = 'white') =>
  text(`${level}`, { size, colour });

const outlines = {
  hexagon: 'hexagon-fill',
  shield: 'shield-fill',
  seal: 'seal-fill',
};

/** An outline in a tone with a lit rim. */
export const shaped = (outline: keyof typeof outlines, tone: Paint, rim: Paint = 'white') =>
  glyph(outlines[outline], 38, rim) + glyph(outlines[outline], 33, tone);

export const levelBadge = (level: number, tone: Paint) =>
  square(32, shaped('hexagon', tone), digit(level));

export const nobleBadge = (sign: string, colours: readonly string[]) =>
  square(32, shaped('shield', gradient(colours), 'gold'), at(0, -0.5, glyph(sign, 18, 'white')));

/** A voice that carries: arcs beside a disc. */
export const streamerBadge = (level: number, tone: Tone) =>
  square(
    32,
    stroke('M-13.5-7.5A15.4 15.4 0 0 0-13.5 7.5M13.5-7.5A15.4 15.4 0 0 1 13.5 7.5', 2.6, tone),
    disc(11, tone),
    ring(10.2, 1.4, 'white', 0.45),
    digit(level, 18),
  );

export const contractedBadge = (level: number, tone: Tone) =>
  square(32, shaped('seal', tone, 'gold'), digit(level, 18));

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
