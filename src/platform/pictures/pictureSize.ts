/*
 * Turns the callbacks of `Image.getSize` into a promise, which rejects when that fails.
 */
import { Image } from 'react-native';

interface Size {
  width: number;
  height: number;
}

export const pictureSize = (uri: string): Promise<Size> =>
  new Promise((resolve, reject) =>
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject),
  );
