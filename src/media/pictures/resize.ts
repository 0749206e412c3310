import { resizePicture } from '@/platform/pictures/resizePicture';

const LARGE = 1024 * 1024;
const SMALL_SIDE = 300;

/** The address of a smaller JPEG, by default one for lists; null when the picture cannot be read. */
export const imageResizer = (
  path: string,
  width?: number,
  height?: number,
): Promise<string | null> =>
  resizePicture(path, width ?? SMALL_SIDE, height ?? SMALL_SIDE, width ? 90 : 100).then(
    ({ uri }) => uri,
    () => null,
  );

interface Picked {
  path: string;
  width?: number;
  height?: number;
  size?: number;
}

/** Encodes a picture of a megabyte or more anew, in its own size. */
export const compressed = async ({ path, width, height, size = 0 }: Picked) =>
  size < LARGE ? path : imageResizer(path, width, height);
