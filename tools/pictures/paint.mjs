import { writeFile } from 'node:fs/promises';
import { parentPort } from 'node:worker_threads';
import { Resvg } from '@resvg/resvg-js';
import gifenc from 'gifenc';

const { GIFEncoder, quantize, applyPalette } = gifenc;

/** Moving pictures know no half-transparent points: soft edges are laid on the app's own ground. */
const ground = [10, 10, 12];

parentPort.on('message', async ({ file, frames, every, scale, fontFiles }) => {
  const font = { loadSystemFonts: false, fontFiles: frames[0].includes('<text') ? fontFiles : [] };
  const images = frames.map((svg) =>
    new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font }).render(),
  );
  await writeFile(file, images.length > 1 ? gif(images, every) : images[0].asPng());
  parentPort.postMessage(file);
});

function gif(images, every) {
  const encoder = GIFEncoder();
  for (const { width, height, pixels } of images) {
    const points = new Uint8ClampedArray(pixels);
    const empty = [];
    for (let i = 0; i < points.length; i += 4) {
      const opacity = points[i + 3] / 255;
      if (opacity < 0.04) empty.push(i / 4);
      else for (let part = 0; part < 3; part += 1) points[i + part] += ground[part] * (1 - opacity);
      points[i + 3] = 255;
    }
    const palette = quantize(points, 255);
    const indexed = applyPalette(points, palette);
    const transparentIndex = palette.push([0, 0, 0]) - 1;
    for (const i of empty) indexed[i] = transparentIndex;
    const options = { palette, delay: every, transparent: true, transparentIndex, dispose: 2 };
    encoder.writeFrame(indexed, width, height, options);
  }
  encoder.finish();
  return encoder.bytes();
}
