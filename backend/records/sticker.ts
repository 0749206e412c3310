/*
 * Looks a sticker up by its id, given as text, and swaps its emoji name for the address of a
 * picture.
 */
import { stickers } from '../world/presents';
import { notThere } from '../world/refusals';
import type { World } from '../world/World';

export function stickerRecord({ files }: World, id: string) {
  const sticker = stickers.find((candidate) => String(candidate.id) === id);
  if (!sticker) throw notThere();
  const { emoji, ...record } = sticker;
  return { ...record, image: files.address(`/pictures/emoji/${emoji}.webp`) };
}
