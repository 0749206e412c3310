import { createHash } from 'node:crypto';
import { linear, radial, toneDefinitions, tones } from './tones';

/** A picture: its size in points, and what it shows as SVG with the origin in its middle. */
export interface Picture {
  width: number;
  height: number;
  /** More than one frame makes a moving picture. */
  frames: string[];
}

export const picture = (width: number, height: number, ...layers: string[]): Picture => ({
  width,
  height,
  frames: [layers.join('')],
});

/** `draw` is asked for one round of time, from 0 up to 1. */
export const moving = (
  width: number,
  height: number,
  frames: number,
  draw: (time: number) => string,
): Picture => ({
  width,
  height,
  frames: Array.from({ length: frames }, (_, i) => draw(i / frames)),
});

export const square = (size: number, ...layers: string[]) => picture(size, size, ...layers);

const pearl = radial('pearl', ['#FFFFFF', '#F6E8FF', '#C6A9EE']);
const shared = `<defs>${toneDefinitions}${pearl}</defs>`;

/** Pictures refer to their own gradients by what these contain, so that no two names collide. */
export function gradient(colours: readonly string[], direction?: number[]): `url(${string}` {
  return own((id) => linear(id, colours, direction));
}

export function glow(...colours: string[]): `url(${string}` {
  return own((id) => radial(id, colours));
}

const definitions = new Map<string, string>();

function own(define: (id: string) => string): `url(${string}` {
  const id = `g${createHash('md5').update(define('')).digest('hex').slice(0, 8)}`;
  definitions.set(id, define(id));
  return `url(#${id})`;
}

export function toSvg({ width, height }: Picture, frame: string) {
  const used = [...new Set(frame.match(/url\(#g[0-9a-f]{8}\)/g))].map((reference) =>
    definitions.get(reference.slice(5, -1)),
  );
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${-width / 2} ${-height / 2} ${width} ${height}" width="${width}" height="${height}">${shared}<defs>${used.join('')}</defs>${frame}</svg>`;
}

const gradients = () => ({
  ...Object.fromEntries(Object.entries(tones).map(([name, tone]) => [name, linear(name, tone)])),
  ...Object.fromEntries(definitions),
  pearl,
});

/** Pieces that the app puts into drawings of its own, and the gradients that they refer to. */
export function pieces(pictures: Record<string, Picture>) {
  const all = Object.entries(pictures).map(
    ([name, { width, height, frames }]) =>
      [name, { width, height, body: frames.join('') }] as const,
  );
  const used = Object.entries(gradients()).filter(([id]) =>
    all.some(([, { body }]) => body.includes(`url(#${id})`)),
  );
  return { gradients: Object.fromEntries(used), pictures: Object.fromEntries(all) };
}

/** Phones have up to three points of light for each of ours; on large soft grounds two are enough. */
export const finest = ({ width, height }: Picture) => (width * height > 150_000 ? 2 : 3);

export const extension = ({ frames }: Picture) => (frames.length > 1 ? 'gif' : 'png');
