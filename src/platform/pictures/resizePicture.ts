import { pictureSize } from './pictureSize';

/**
 * Converts a picture to JPEG, and scales it down if it exceeds the given width or height. The quality goes from 0 to
 * 100.
 */
export async function resizePicture(
  path: string,
  width: number,
  height: number,
  quality: number,
): Promise<{ uri: string; width: number; height: number }> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const size = await pictureSize(path);
  const scale = Math.min(1, width / size.width, height / size.height);
  const smaller = ImageManipulator.manipulate(path).resize({
    width: Math.round(size.width * scale),
    height: Math.round(size.height * scale),
  });
  const picture = await smaller.renderAsync();
  return picture.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
}
