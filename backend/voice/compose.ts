import { wavFile } from '@/media/wavFile';

const RATE = 22_050;
const BEATS = 8;

export interface Song {
  /** Seconds. */
  beat: number;
  /** The deepest tone of the first chord, in hertz. */
  root: number;
  /** Half tones above the root, from low to high; each chord stands for eight beats. */
  chords: readonly (readonly number[])[];
  /** In which order the tones of a chord are plucked. */
  lead: readonly number[];
}

/** Soft chords, a bass, and single tones above them, which go round without an end. */
export function compose({ beat, root, chords, lead }: Song): Buffer {
  const length = Math.round(chords.length * BEATS * beat * RATE);
  const samples = new Float32Array(length);

  /** Tones that sound on after the end are heard at the beginning. */
  function add(
    start: number,
    seconds: number,
    step: number,
    voice: (t: number, hz: number) => number,
  ) {
    const hz = root * 2 ** (step / 12);
    const first = Math.round(start * RATE);
    for (let i = 0; i < seconds * RATE; i++) {
      const place = (first + i) % length;
      samples[place] = (samples[place] ?? 0) + voice(i / RATE, hz);
    }
  }
  const wave = (t: number, hz: number) => Math.sin(2 * Math.PI * hz * t);
  const chordSeconds = BEATS * beat;
  const pad = (t: number, hz: number) =>
    0.05 *
    Math.min(1, t / 0.8, (chordSeconds + 0.8 - t) / 0.8) *
    (wave(t, hz) + wave(t, hz * 1.004) + 0.3 * wave(t, hz * 2));
  const pluck = (t: number, hz: number) =>
    0.14 *
    Math.min(1, t / 0.006) *
    Math.exp(-t * 3.2) *
    (wave(t, hz) + 0.4 * wave(t, hz * 2) * Math.exp(-t * 5) + 0.15 * wave(t, hz * 3));
  const bass = (t: number, hz: number) =>
    0.2 * Math.min(1, t / 0.02) * Math.exp(-t * 1.6) * wave(t, hz);

  chords.forEach((chord, place) => {
    const start = place * chordSeconds;
    for (const step of chord) add(start, chordSeconds + 0.8, step, pad);
    for (const half of [0, BEATS / 2]) add(start + half * beat, 1.8, (chord[0] ?? 0) - 12, bass);
    for (let at = 0; at < BEATS; at++) {
      const step = chord[lead[at % lead.length] ?? 0] ?? 0;
      add(start + at * beat, 1.6, step + 12, pluck);
    }
  });
  return Buffer.from(
    wavFile(
      samples.map((sample) => Math.tanh(sample)),
      RATE,
    ),
  );
}
