import { onWhite } from './onWhite';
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
  const whole = await pictureSize(path);
  const scale = Math.min(1, width / whole.width, height / whole.height);
  const size = {
    width: Math.round(whole.width * scale),
    height: Math.round(whole.height * scale),
  };
  const smaller = ImageManipulator.manipulate(path).resize(size);
  const picture = await onWhite(smaller, size).renderAsync();
  return picture.saveAsync({ format: SaveFormat.JPEG, compress: quality / 100 });
}
