import gifenc from 'gifenc';

const { GIFEncoder, quantize, applyPalette } = gifenc;

const delay = 70;

/** Moving pictures know no half-transparent points: soft edges are laid on the app's own ground. */
const ground = [10, 10, 12];

/** A palette has few colours: this pattern mixes neighbouring ones, so that gradients stay smooth. */
const pattern = [-4, 0, -3, 1, 2, -2, 3, -1, -2.5, 1.5, -3.5, 0.5, 3.5, -0.5, 2.5, -1.5];

export function gif(images) {
  const { width, height } = images[0];
  const frames = images.map(({ pixels }) => onGround(pixels, width));
  // Where no point is ever empty, a frame needs to hold only what differs from the one before.
  const full = frames.every(({ empty }) => empty.length === 0);
  const encoder = GIFEncoder();
  frames.forEach(({ points, empty }, number) => {
    const palette = quantize(points, 255);
    const indexed = applyPalette(points, palette);
    const transparentIndex = palette.push([0, 0, 0]) - 1;
    const left = full && number > 0 ? alike(points, frames[number - 1].points) : empty;
    for (const point of left) indexed[point] = transparentIndex;
    const dispose = full ? 1 : 2;
    const options = { palette, delay, transparent: true, transparentIndex, dispose };
    encoder.writeFrame(indexed, width, height, options);
  });
  encoder.finish();
  return encoder.bytes();
}

function onGround(pixels, width) {
  const points = new Uint8ClampedArray(pixels);
  const empty = [];
  for (let i = 0; i < points.length; i += 4) {
    const point = i / 4;
    const opacity = points[i + 3] / 255;
    const dark = points[i] + points[i + 1] + points[i + 2] < 90;
    const shift = dark ? 0 : pattern[(Math.floor(point / width) % 4) * 4 + ((point % width) % 4)];
    if (opacity < 0.04) empty.push(point);
    else
      for (let part = 0; part < 3; part += 1)
        points[i + part] += ground[part] * (1 - opacity) + shift;
    points[i + 3] = 255;
  }
  return { points, empty };
}

function alike(points, before) {
  const now = new Uint32Array(points.buffer);
  const then = new Uint32Array(before.buffer);
  return Array.from(now.keys()).filter((point) => now[point] === then[point]);
}
