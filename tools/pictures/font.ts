/*
 * Turns the glyphs' drawings into a TrueType font: each becomes a small SVG, the stream collects
 * them into an SVG font, and `svg2ttf` converts that.
 */
import { Readable } from 'node:stream';
import { text as readAll } from 'node:stream/consumers';
import svg2ttf from 'svg2ttf';
import { glyphs } from '../../assets/glyphs';
import { firstGlyph, fontFamily } from '../../src/ui/IconSelection';
import { glyph } from './shapes';
import { canOutline } from './things';

/** The icon font, made of the glyphs' drawings. */
export async function iconFont(): Promise<Buffer> {
  const { SVGIcons2SVGFontStream } = await import('svgicons2svgfont');
  const font = new SVGIcons2SVGFontStream({
    fontName: fontFamily,
    fontHeight: 1024,
    descent: 64,
    normalize: true,
    fixedWidth: true,
  });
  Object.entries(glyphs).forEach(([name, drawing], place) => {
    const shape = drawing === 'can' ? canOutline : glyph(drawing, 256);
    const icon = Readable.from([
      `<svg xmlns="http://www.w3.org/2000/svg" width="256" height="256" viewBox="-128 -128 256 256">${shape}</svg>`,
    ]);
    // The place in `glyphs` decides the code point: the third entry gets `firstGlyph` + 2. An
    // entry put in between moves all that follow.
    font.write(
      Object.assign(icon, {
        metadata: { name, unicode: [String.fromCodePoint(firstGlyph + place)] },
      }),
    );
  });
  // Without the end, `readAll` would wait forever.
  font.end();
  // A fixed time stamp keeps the time of the build out of the font.
  return Buffer.from(svg2ttf(await readAll(font), { ts: 0 }).buffer);
}
