import { readFileSync } from 'node:fs';
import { type Paint, paint } from './tones';

/*
 * Everything here is centred on the origin and lies in points, so that pieces can be put
 * together by `at` without knowing each other.
 */

interface Placing {
  scale?: number;
  turn?: number;
  opacity?: number;
}

export const at = (
  x: number,
  y: number,
  body: string,
  { scale = 1, turn = 0, opacity = 1 }: Placing = {},
) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})" opacity="${opacity}">${body}</g>`;

/** A half with its mirror image. */
export const mirrored = (half: string) => `${half}<g transform="scale(-1 1)">${half}</g>`;

/** Only what lies within the outline stays. */
export const cutTo = (id: string, outline: string, body: string) =>
  `<clipPath id="${id}">${outline}</clipPath><g clip-path="url(#${id})">${body}</g>`;

export const inDisc = (radius: number, body: string) =>
  cutTo(`disc${radius}`, `<circle r="${radius}"/>`, body);

export const inBox = (width: number, height: number, corner: number, body: string) =>
  cutTo(`box${width}-${height}-${corner}`, box(width, height, corner, 'white'), body);

export const disc = (radius: number, fill: Paint, opacity = 1) =>
  `<circle r="${radius}" fill="${paint(fill)}" fill-opacity="${opacity}"/>`;

export const ring = (radius: number, width: number, colour: Paint, opacity = 1) =>
  `<circle r="${radius}" fill="none" stroke="${paint(colour)}" stroke-width="${width}" stroke-opacity="${opacity}"/>`;

export const box = (width: number, height: number, corner: number, fill: Paint, opacity = 1) =>
  `<rect x="${-width / 2}" y="${-height / 2}" width="${width}" height="${height}" rx="${corner}" fill="${paint(fill)}" fill-opacity="${opacity}"/>`;

export const path = (d: string, fill: Paint, opacity = 1) =>
  `<path d="${d}" fill="${paint(fill)}" fill-opacity="${opacity}"/>`;

export const stroke = (d: string, width: number, colour: Paint, opacity = 1) =>
  `<path d="${d}" fill="none" stroke="${paint(colour)}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round" stroke-opacity="${opacity}"/>`;

interface DrawingSet {
  grid: number;
  icons: Record<string, { body: string }>;
}

function drawingSet(name: string, grid: number): () => DrawingSet {
  let set: DrawingSet | undefined;
  return () => {
    set ??= {
      grid,
      icons: JSON.parse(readFileSync(`node_modules/@iconify-json/${name}/icons.json`, 'utf8'))
        .icons,
    };
    return set;
  };
}

const colourful = drawingSet('fluent-emoji-flat', 32);
const plain = drawingSet('ph', 256);

function drawingOf({ grid, icons }: DrawingSet, name: string, size: number) {
  const icon = icons[name];
  if (!icon) throw new Error(`There is no drawing named "${name}".`);
  return at(-size / 2, -size / 2, icon.body, { scale: size / grid });
}

/** A colourful drawing. */
export const art = (name: string, size: number) => drawingOf(colourful(), name, size);

/** A drawing in one colour; its name ends in the weight: `-bold`, `-fill`, or none for thin lines. */
export const glyph = (name: string, size: number, colour: Paint = 'white') =>
  drawingOf(plain(), name, size).replaceAll('currentColor', paint(colour));
