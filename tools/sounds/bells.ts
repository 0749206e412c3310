import type { Sound } from '../../assets/sounds';
import { wavFile } from '../../src/media/wavFile';

const RATE = 22_050;
const VOLUME = 0.3;
const MIDDLE_A = 440;

/** The overtones of a small bell: how high, how strong, and how many seconds each one rings. */
const partials = [
  [1, 1, 0.45],
  [2, 0.4, 0.3],
  [3.93, 0.15, 0.12],
] as const;

const bell = (tone: number, time: number) =>
  partials.reduce(
    (sum, [height, strength, ring]) =>
      sum + strength * Math.exp(-time / ring) * Math.sin(2 * Math.PI * tone * height * time),
    0,
  );

function samplesOf({ seconds, strokes }: Sound): Float32Array {
  const samples = new Float32Array(seconds * RATE);
  for (const [at, step] of strokes) {
    const tone = MIDDLE_A * 2 ** (step / 12);
    for (let place = Math.round(at * RATE); place < samples.length; place++) {
      const time = place / RATE - at;
      // Bells fade before the sound ends, so that it can begin anew without a click.
      const fade = Math.min(1, time / 0.004, (samples.length - place) / (0.1 * RATE));
      samples[place] = (samples[place] ?? 0) + VOLUME * fade * bell(tone, time);
    }
  }
  return samples.map((sample) => Math.tanh(sample));
}

/** The sound as a file, in which it may come several times. */
export function ring(sound: Sound, times = 1) {
  const samples = samplesOf(sound);
  return wavFile(Array.from({ length: times }, () => [...samples]).flat(), RATE);
}
