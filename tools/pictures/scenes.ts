import { glow, gradient, type Picture, picture, square } from './picture';
import { art, at, box, disc, glyph, inBox, ring } from './shapes';
import { spark } from './things';
import { type Paint, type Tone, tones } from './tones';

/** Icons are white lines of one weight on a 24-point square. */
export const icon = (name: string, colour: Paint = 'white', size = 24) =>
  square(size, glyph(name, size, colour));

/** A coloured drawing alone. */
export const drawing = (name: string, size: number) => square(size, art(name, size * 0.96));

/** A round plate in a tone with something white or colourful on it. */
export const plate = (size: number, tone: Tone, content: string) =>
  square(size, disc(size / 2, tone), ring(size / 2 - size / 64, size / 32, 'white', 0.18), content);

/** An illustration: the subject stands in its own light, and its voice runs outwards in rings. */
export function scene(size: number, tone: Tone, subject: string): Picture {
  const [lit] = tones[tone];
  const unit = size / 120;
  return square(
    size,
    disc(size / 2, glow(`${lit}55`, `${lit}26`, `${lit}00`)),
    ring(52 * unit, 1.5 * unit, tone, 0.35),
    disc(42 * unit, tone),
    disc(42 * unit, gradient(['#FFFFFF55', '#FFFFFF00', '#FFFFFF00'], [0.3, 0, 0.6, 1])),
    at(0, 0, subject, { scale: unit }),
    at(41 * unit, -33 * unit, spark(15 * unit)),
    at(-45 * unit, 25 * unit, spark(9 * unit, 'white', 0.8)),
    at(33 * unit, 42 * unit, disc(2.4 * unit, tone)),
  );
}

interface Backdrop {
  colours: readonly string[];
  /** Where the voice comes from, in shares of the size from the middle. */
  from?: [number, number];
  tint?: string;
  corner?: number;
  direction?: number[];
}

/** A ground with rings of voice running over it. */
export function backdrop(
  width: number,
  height: number,
  { colours, from = [0.3, -0.3], tint = '#FFFFFF', corner = 0, direction }: Backdrop,
  ...layers: string[]
): Picture {
  const reach = Math.min(Math.max(width, height) * 0.75, Math.min(width, height) * 1.6);
  const rings = [0.28, 0.5, 0.74, 1]
    .map((share, i) =>
      ring(reach * share, Math.min(width, height) * 0.045, tint as Paint, 0.09 - i * 0.018),
    )
    .join('');
  return picture(
    width,
    height,
    inBox(
      width,
      height,
      corner,
      [
        box(width, height, 0, gradient(colours, direction)),
        at(
          from[0] * width,
          from[1] * height,
          disc(reach * 0.8, glow(`${tint}30`, `${tint}00`)) + rings,
        ),
        ...layers,
      ].join(''),
    ),
  );
}
