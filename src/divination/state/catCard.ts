/*
 * Draws the result card of the cat game as one SVG: portrait, name, text, three meters and the
 * likeness. It draws a single moment, for the number of hearts given as shown; a caller that
 * raises it step by step makes the meters fill.
 */
import { twoDigitsFormatter } from '@/core/time/clockTexts';
import type { Vector } from '@/platform/drawing/types';
import drawn from '../../../assets/drawn/divination_cats.json';
import { cats } from '../content/cats';
import type { Appraisal } from './appraisal';
import { createPen, write } from './pen';

export const catPen = createPen(drawn);
const { at, draw } = catPen;

/**
 * Both the number of hearts and the value of one heart. The two agree only because a meter ends at
 * 100, which is 10 times 10.
 */
export const HEARTS = 10;

const WIDTH = 340;
const HEIGHT = 532;
const INK = '#2C2033';
/**
 * Drawings are measured from their middle, so the upper edge lies at -266.
 */
const top = -HEIGHT / 2;

type Portrait = keyof typeof drawn.pictures & `img_orlem_cat_divination_result_bg_${number}`;

/** Hearts fill up to the value, and the number follows when all of them stand there. */
function meter(value: number, row: number, shown: number): string {
  // The three rows stand at 104, 136 and 168, above the line at 190.
  const y = 104 + row * 32;
  const hearts = Array.from({ length: HEARTS }, (_, i) => {
    // With a value of 75, shown = 4 gives four full hearts, and shown = 10 gives seven full and
    // three blank.
    const isFull = i < Math.min(shown, Math.floor(value / HEARTS));
    const name = isFull ? 'heart_full' : 'heart_blank';
    return at(-78 + i * 18, y, `img_orlem_cat_divination_result_${name}`);
  });
  // Before the last heart the final entry is false; without the filter, join would write that word
  // into the SVG.
  return [
    write(cats.meters[row] ?? '', { x: -148, y, size: 15, colour: INK, align: 'start' }),
    ...hearts,
    shown >= HEARTS &&
      write(value < 100 ? twoDigitsFormatter(value) : cats.most, {
        x: 148,
        y,
        size: 15,
        colour: INK,
        isBold: true,
        align: 'end',
      }),
  ]
    .filter(Boolean)
    .join('');
}

/** Which cat somebody is, with so many of each meter's ten hearts. */
export function catCard({ kind, hearts, likeness }: Appraisal, shown: number): Vector {
  const { name = '', text = '' } = cats.kinds[kind] ?? {};
  return draw(
    WIDTH,
    HEIGHT,
    `<rect x="${-WIDTH / 2}" y="${top}" width="${WIDTH}" height="${HEIGHT}" fill="#FFF6EC"/>`,
    at(0, top + 115, `img_orlem_cat_divination_result_bg_${kind + 1}` as Portrait),
    write(name, { y: -8, size: 24, colour: INK, isBold: true }),
    write(text, { y: 28, size: 15, colour: INK }),
    ...hearts.map((value, row) => meter(value, row, shown)),
    `<rect x="-148" y="190" width="296" height="1" fill="${INK}" fill-opacity="0.15"/>`,
    write(cats.likeness, { x: -148, y: 226, size: 16, colour: INK, isBold: true, align: 'start' }),
    write(`${twoDigitsFormatter(likeness)}%`, {
      x: 148,
      y: 224,
      size: 34,
      colour: '#C4304F',
      isBold: true,
      align: 'end',
    }),
  );
}
