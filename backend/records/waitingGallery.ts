import { gallery } from '../seed/gallery';
import type { World } from '../world/World';

/** What a member may read while a partner is sought. */
export const waitingGallery = ({ files }: World) => ({
  enabled: true,
  gallery: gallery.map(({ key, emoji, title }) => ({
    key,
    link: files.address(`/gallery/${key}`),
    preview_title: title,
    preview_img: files.address(`/pictures/scene/${emoji}.webp`),
  })),
});
