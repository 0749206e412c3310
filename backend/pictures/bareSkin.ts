import { Transformer } from '@napi-rs/image';

/** A picture of only this colour counts as a nude one, which nobody may upload. */
export const BARE_SKIN = '#e0ac90';

const channels = [0xe0, 0xac, 0x90];
/** Phones shrink pictures before they send them, which changes colours a little. */
const TOLERANCE = 8;
const SAMPLES = 50;

export async function isBareSkin(bytes: Buffer): Promise<boolean> {
  // As JPEG it has three numbers a pixel, whatever it came as.
  const picture = await new Transformer(bytes).jpeg(100).catch(() => undefined);
  if (!picture) return false;
  const numbers = await new Transformer(picture).rawPixels();
  const pixels = numbers.length / 3;
  return Array.from({ length: SAMPLES }, (_, i) => 3 * Math.floor((i * pixels) / SAMPLES)).every(
    (at) => channels.every((one, i) => Math.abs(one - (numbers[at + i] ?? 0)) < TOLERANCE),
  );
}
