import { Transformer } from '@napi-rs/image';
import { Resvg } from '@resvg/resvg-js';
import { person } from '../../tools/pictures/person';
import { gradient, picture, toSvg } from '../../tools/pictures/picture';
import { at, box, disc } from '../../tools/pictures/shapes';
import { paint } from '../../tools/pictures/tones';
import type { Member } from '../world/Member';
import { lookOf } from './drawFace';

const WIDTH = 135;
const HEIGHT = 240;
const PIXELS = 432;

/** Evening lights behind the member. */
const lights = [
  [-52, -86, 13],
  [-18, -104, 7],
  [38, -92, 16],
  [58, -48, 9],
  [-60, -30, 8],
].map(([x = 0, y = 0, size = 0]) => at(x, y, disc(size, '#FFE3B0', 0.35)));

/** One picture of an endless film, as a key frame of the video codec of live rooms. */
export async function drawFrame(member: Member, part: number, isSinging: boolean): Promise<Buffer> {
  const turn = 2 * Math.PI * part;
  const who = { ...lookOf(member), laughs: isSinging, looksUp: part < 0.9 };
  const body = `<rect x="-64" y="87.5" width="128" height="80" fill="${paint(who.shirt)}"/>`;
  const drawing = picture(
    WIDTH,
    HEIGHT,
    box(WIDTH, HEIGHT, 0, gradient(who.ground)),
    ...lights,
    at(2 * Math.sin(turn), -4 + Math.sin(2 * turn), person(who) + body, {
      scale: 0.95,
      turn: 2.5 * Math.sin(turn),
    }),
  );
  const svg = toSvg(drawing, drawing.frames[0] ?? '');
  const image = new Resvg(svg, {
    fitTo: { mode: 'width', value: PIXELS },
    font: { loadSystemFonts: false },
  }).render();
  const file = await Transformer.fromRgbaPixels(image.pixels, image.width, image.height).webp(72);
  // Without the file's header and that of its only chunk.
  return file.subarray(20, 20 + file.readUInt32LE(16));
}
