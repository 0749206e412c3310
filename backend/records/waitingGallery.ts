import { gallery } from '../seed/gallery';
import type { Member } from '../world/Member';
import type { World } from '../world/World';
import { wordsFor } from '../world/words';

/** Pages to read while a partner is sought. */
export const waitingGallery = ({ files }: World, member: Member) => ({
  enabled: true,
  gallery: gallery.map(({ key, emoji, words }) => ({
    key,
    link: files.address(`/gallery/${key}`),
    preview_title: wordsFor(member, words).title,
    preview_img: files.address(`/pictures/scene/${emoji}.webp`),
  })),
});
