import { wavFile } from '@/media/wavFile';

const RATE = 8000;
const VOLUME = 0.25;

/** A sound to try players with: a tone of so many seconds, as an address. */
export function hum(seconds: number, pitch: number): string {
  const samples = Array.from(
    { length: RATE * seconds },
    (_, place) => VOLUME * Math.sin((2 * Math.PI * pitch * place) / RATE),
  );
  return URL.createObjectURL(new Blob([wavFile(samples, RATE)], { type: 'audio/wav' }));
}
