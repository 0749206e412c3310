import type { ImagePickerResult } from 'expo-image-picker';
import { blobAt } from '../files/blobs';
import { pictureSize } from './pictureSize';
import { resizePicture } from './resizePicture';
import { type CropRequest, failures, type Picture, type PictureRequest } from './types';

const picker = () => import('expo-image-picker');

export const openPicker = async (request: PictureRequest): Promise<Picture> =>
  picked(await (await picker()).launchImageLibraryAsync(), request);

export const openCamera = async (request: PictureRequest): Promise<Picture> => {
  const { CameraType, launchCameraAsync } = await picker();
  return picked(await launchCameraAsync({ cameraType: CameraType.front }), request);
};

/** A page has no cropper: it keeps the picture's middle in the wanted shape. */
export async function openCropper({ path, width, height }: CropRequest): Promise<Picture> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const whole = await pictureSize(path);
  const scale = Math.max(width / whole.width, height / whole.height);
  const kept = { width: width / scale, height: height / scale };
  const middle = ImageManipulator.manipulate(path).crop({
    originX: (whole.width - kept.width) / 2,
    originY: (whole.height - kept.height) / 2,
    ...kept,
  });
  const picture = await middle.resize({ width, height }).renderAsync();
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return { path: uri, width, height, size: (await blobAt(uri)).size };
}

async function picked(
  { assets }: ImagePickerResult,
  {
    cropping,
    width = 0,
    height = 0,
    compressImageMaxWidth = Number.POSITIVE_INFINITY,
    compressImageMaxHeight = Number.POSITIVE_INFINITY,
  }: PictureRequest,
): Promise<Picture> {
  const chosen = assets?.[0];
  if (!chosen) throw new Error(failures.cancelled);
  if (cropping) return openCropper({ path: chosen.uri, width, height });
  const fits = chosen.width <= compressImageMaxWidth && chosen.height <= compressImageMaxHeight;
  const picture = fits
    ? chosen
    : await resizePicture(chosen.uri, compressImageMaxWidth, compressImageMaxHeight, 90);
  const { size } = await blobAt(picture.uri);
  return { path: picture.uri, width: picture.width, height: picture.height, size };
}
