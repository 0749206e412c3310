import { stickers } from '../world/presents';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';

export function stickerRecord({ files }: World, id: string) {
  const sticker = stickers.find((candidate) => String(candidate.id) === id);
  if (!sticker) throw new Refusal('This sticker does not exist.');
  const { emoji, ...record } = sticker;
  return { ...record, image: files.address(`/pictures/emoji/${emoji}.webp`) };
}
