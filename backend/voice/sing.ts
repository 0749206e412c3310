import OpusScript from 'opusscript';
import { wavFile } from '@/media/wavFile';
import { type Note, tuneOf, vowels } from './tunes';

/** Samples a second. Voices need no more. */
const RATE = 16_000;
export const FRAME_MS = 20;
const FRAME = (RATE * FRAME_MS) / 1000;
const VOLUME = 0.35;

const hello: Note[] = [
  { step: 7, seconds: 0.28, vowel: 'a' },
  { step: 4, seconds: 0.5, vowel: 'o' },
  { seconds: 0.9 },
];
const breath: Note = { seconds: 2.4 };

/** Says hello and hums a tune, as Opus packets of one frame each; where the singer is silent there is none. */
export function sing(pitch: number, tune: number): (Buffer | undefined)[] {
  const encoder = new OpusScript(RATE, 1, OpusScript.Application.VOIP);
  const notes = [...hello, ...tuneOf(tune), breath];
  const packets = notes.flatMap((note) =>
    framesOf(note, pitch).map((frame) => frame && Buffer.from(encoder.encode(frame, FRAME))),
  );
  encoder.delete();
  return packets;
}

/** Hums a tune some times, as a file. */
export function recordTune(pitch: number, tune: number, times: number): Buffer {
  const silence = Buffer.alloc(FRAME * 2);
  const frames = tuneOf(tune).flatMap((note) => framesOf(note, pitch));
  const sound = Buffer.concat(frames.map((frame) => frame ?? silence));
  const length = sound.length / 2;
  const samples = new Float32Array(length * times);
  for (let i = 0; i < length; i++) samples[i] = sound.readInt16LE(2 * i) / 32768;
  for (let time = 1; time < times; time++) samples.copyWithin(time * length, 0, length);
  return Buffer.from(wavFile(samples, RATE));
}

function framesOf({ step, seconds, vowel = 'm' }: Note, pitch: number): (Buffer | undefined)[] {
  const count = Math.round((seconds * 1000) / FRAME_MS);
  if (step === undefined) return Array.from({ length: count }, () => undefined);
  const tone = pitch * 2 ** (step / 12);
  const overtones = overtonesOf(tone, vowel);
  return Array.from({ length: count }, (_, frame) => {
    const samples = Buffer.alloc(FRAME * 2);
    for (let place = 0; place < FRAME; place++) {
      const time = (frame * FRAME + place) / RATE;
      // A voice comes and goes softly, and trembles a little once it stands.
      const loudness = Math.min(1, time / 0.06, (seconds - time) / 0.12);
      const phase =
        tone * time + 0.012 * Math.sin(2 * Math.PI * 5.2 * time) * Math.min(1, time * 3);
      // The sine of each overtone follows from those of the two below it.
      const double = 2 * Math.cos(2 * Math.PI * phase);
      let below = 0;
      let sine = Math.sin(2 * Math.PI * phase);
      let sample = 0;
      for (const strength of overtones) {
        sample += strength * sine;
        const next = double * sine - below;
        below = sine;
        sine = next;
      }
      samples.writeInt16LE(Math.round(32767 * VOLUME * loudness * sample), place * 2);
    }
    return samples;
  });
}

/** How strong each overtone of a tone is behind such a mouth; together they are as loud as one tone. */
function overtonesOf(tone: number, vowel: keyof typeof vowels): number[] {
  const count = Math.floor(Math.min(4000, RATE / 2) / tone);
  const strengths = Array.from({ length: count }, (_, overtone) => {
    const frequency = tone * (overtone + 1);
    const opening = vowels[vowel].reduce(
      (sum, [centre, width]) => sum + 1 / (1 + ((frequency - centre) / width) ** 2),
      0.05,
    );
    return opening / (overtone + 1);
  });
  const sum = strengths.reduce((all, one) => all + one, 0);
  return strengths.map((strength) => strength / sum);
}
