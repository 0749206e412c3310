import { readBytes } from '../files';
import { resizePicture } from './resizePicture';
import type { Picture, PictureRequest } from './types';

const QUALITY = 90;

/**
 * A camera writes into its file when and where the picture was taken, and a library may hand it over as it is. Drawn anew,
 * the picture says nothing but what it shows.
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
