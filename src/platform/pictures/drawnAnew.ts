import { readBytes } from '../files';
import { resizePicture } from './resizePicture';
import type { Picture, PictureRequest } from './types';

const QUALITY = 90;

/**
 * Removes the time and place that a camera stores in its file, by drawing the picture again. Libraries may return such
 * a file unchanged.
 */
export async function drawnAnew(
  path: string,
  {
    compressImageMaxWidth = Number.POSITIVE_INFINITY,
    compressImageMaxHeight = Number.POSITIVE_INFINITY,
  }: PictureRequest,
): Promise<Picture> {
  const { uri, width, height } = await resizePicture(
    path,
    compressImageMaxWidth,
    compressImageMaxHeight,
    QUALITY,
  );
  return { path: uri, width, height, size: (await readBytes(uri)).length };
}
