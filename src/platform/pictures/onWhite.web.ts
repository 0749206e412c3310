import type { onWhite as onPhones } from './onWhite';

/** JPEG has no clear ground, and browsers would make it black. */
export const onWhite: typeof onPhones = (picture, size) =>
  picture.extent({ ...size, backgroundColor: 'white' });
