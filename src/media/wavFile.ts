/**
 * Builds a WAV file in memory, a 44-byte header followed by 16-bit samples, with all numbers
 * written little-endian.
 */
const HEADER = 44;
const BYTES = 2;

/** A mono sound file. Samples go from -1 to 1. */
export function wavFile(samples: ArrayLike<number>, rate: number): Uint8Array<ArrayBuffer> {
  const length = samples.length * BYTES;
  const view = new DataView(new ArrayBuffer(HEADER + length));
  const write = (at: number, text: string) => {
    for (let place = 0; place < text.length; place++)
      view.setUint8(at + place, text.charCodeAt(place));
  };
  write(0, 'RIFF');
  // The RIFF size leaves out the first 8 bytes: three samples take 6 bytes, so 42 is written here
  // and the whole file has 50.
  view.setUint32(4, HEADER - 8 + length, true);
  write(8, 'WAVEfmt ');
  view.setUint32(16, 16, true);
  view.setUint16(20, 1, true);
  view.setUint16(22, 1, true);
  view.setUint32(24, rate, true);
  view.setUint32(28, rate * BYTES, true);
  view.setUint16(32, BYTES, true);
  view.setUint16(34, BYTES * 8, true);
  write(36, 'data');
  view.setUint32(40, length, true);
  for (let place = 0; place < samples.length; place++)
    view.setInt16(HEADER + place * BYTES, 32767 * (samples[place] ?? 0), true);
  return new Uint8Array(view.buffer);
}
