import { Resvg } from '@resvg/resvg-js';
import { mark } from '../../tools/pictures/mark';
import { toSvg } from '../../tools/pictures/picture';
import { at, ring } from '../../tools/pictures/shapes';
import { fontFiles, text } from '../../tools/pictures/text';
import type { Paint } from '../../tools/pictures/tones';

const ripple = (id: string, colour: Paint) => `<g id="${id}">${ring(48, 2, colour)}</g>`;

const still = toSvg(
  { width: 125, height: 147, frames: [] },
  at(0, -20, ripple('first', 'ember') + ripple('second', 'violet') + mark(70)) +
    at(0, 56, text('Orlem', { size: 27 })),
);

/** Rings of voice leave the mark and fade, as in the phones' picture. */
const movement = `<style>
#first, #second { opacity: 0; animation: leave 1.68s linear infinite; }
#second { animation-delay: -0.84s; }
@keyframes leave { from { transform: scale(0.79); opacity: 0.6; } to { transform: scale(1.09); } }
@media (prefers-reduced-motion: reduce) { #first, #second { animation: none; } }
</style>`;

/** The launch picture for browsers: a fiftieth of the phones' file, since it stands before anything else is loaded. */
export const launchScreen = () =>
  new Resvg(still, { font: { loadSystemFonts: false, fontFiles } })
    .toString()
    .replace(/\s+/g, ' ')
    .replace(/-?\d+\.\d+/g, (number) => String(Number(Number(number).toFixed(2))))
    .replace('</svg>', `${movement}</svg>`);
