import { writeFile } from 'node:fs/promises';
import { parentPort } from 'node:worker_threads';
import { pngQuantizeSync } from '@napi-rs/image';
import { Resvg } from '@resvg/resvg-js';
import { gif } from './gif.mjs';

parentPort.on('message', async ({ file, frames, scale, exact, fontFiles }) => {
  const font = { loadSystemFonts: false, fontFiles: frames[0].includes('<text') ? fontFiles : [] };
  const images = frames.map((svg) =>
    new Resvg(svg, { fitTo: { mode: 'zoom', value: scale }, font }).render(),
  );
  await writeFile(file, images.length > 1 ? gif(images) : png(images[0], exact));
  parentPort.postMessage(file);
});

/** A palette makes a large picture four times smaller, where nobody sees the difference. */
function png(image, exact) {
  const whole = image.asPng();
  if (exact || whole.length < 4000) return whole;
  try {
    return pngQuantizeSync(whole, { minQuality: 97, maxQuality: 99, speed: 10 });
  } catch {
    // Its colours are too many for a palette of that quality.
    return whole;
  }
}
