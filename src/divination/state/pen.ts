/*
 * Builds SVG pictures out of ready pieces and text. at and write return bits of markup, and draw
 * joins them into a Vector, adding the gradients they use. The pieces must be drawn around 0, 0,
 * as that is the middle of each drawing.
 */
import type { Vector } from '@/platform/drawing/types';

/** A game's pictures, drawn by the set-up. */
interface Pieces<Name extends string> {
  gradients: Readonly<Record<string, string>>;
  pictures: Readonly<Record<Name, { width: number; height: number; body: string }>>;
}

interface Placing {
  scale?: number;
  opacity?: number;
}

interface Writing {
  /** Of the first line's middle. */
  y: number;
  x?: number;
  size: number;
  colour?: string;
  isBold?: boolean;
  align?: 'start' | 'middle' | 'end';
}

/**
 * In multiples of the font size. At size 15 and y 28 the first baseline is at 33.4 and the second
 * 23.25 lower, at 56.65.
 */
const LINE_HEIGHT = 1.55;

/** Lines of text. Everything in a drawing is measured from its middle. */
export const write = (
  lines: string,
  { x = 0, y, size, colour = 'white', isBold, align = 'middle' }: Writing,
): string =>
  lines
    .split('\n')
    .map(
      (line, i) =>
        `<text x="${x}" y="${y + size * (0.36 + i * LINE_HEIGHT)}" font-size="${size}" font-weight="${isBold ? 700 : 400}" text-anchor="${align}" fill="${colour}">${line}</text>`,
    )
    .join('');

/** Puts a game's pieces together. */
export function createPen<Name extends string>({ gradients, pictures }: Pieces<Name>) {
  function draw(width: number, height: number, ...layers: string[]): Vector {
    const body = layers.join('');
    // Each gradient goes in once, however many layers refer to it, and unused ones stay out. Ids
    // may hold only letters, digits and underscores, or the pattern would cut them short.
    const used = [...new Set(body.match(/(?<=url\(#)\w+/g))].map((id) => gradients[id] ?? '');
    const box = `viewBox="${-width / 2} ${-height / 2} ${width} ${height}"`;
    return {
      width,
      height,
      svg: `<svg xmlns="http://www.w3.org/2000/svg" ${box} width="${width}" height="${height}"><defs>${used.join('')}</defs>${body}</svg>`,
    };
  }
  const at = (x: number, y: number, name: Name, { scale = 1, opacity = 1 }: Placing = {}) =>
    `<g transform="translate(${x} ${y}) scale(${scale})" opacity="${opacity}">${pictures[name].body}</g>`;
  return {
    at,
    draw,
    /** One piece by itself. */
    piece(name: Name): Vector {
      const { width, height, body } = pictures[name];
      return draw(width, height, body);
    },
  };
}
