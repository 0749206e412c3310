import { resizePicture } from '@/platform/pictures/resizePicture';

const LARGE = 1024 * 1024;
const SMALL_SIDE = 300;

/** Makes a smaller JPEG, by default for lists. Resolves with null when the picture can't be read. */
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

/** Compresses pictures of a megabyte or more, without scaling them. */
export const compressed = async ({ path, width, height, size = 0 }: Picked) =>
  size < LARGE ? path : imageResizer(path, width, height);
