/*
 * Chooses, photographs and crops pictures in a browser. Library and camera results both pass
 * through `picked`, which rejects when nothing was chosen, and otherwise either crops the picture
 * or draws it again within the requested limits.
 */
import type { ImagePickerResult } from 'expo-image-picker';
import { blobAt } from '../files/blobs';
import { drawnAnew } from './drawnAnew';
import { onWhite } from './onWhite';
import { pictureSize } from './pictureSize';
import { type CropRequest, failures, type Picture, type PictureRequest } from './types';

const picker = () => import('expo-image-picker');

export const openPicker = async (request: PictureRequest): Promise<Picture> =>
  picked(await (await picker()).launchImageLibraryAsync(), request);

export const openCamera = async (request: PictureRequest): Promise<Picture> => {
  const { CameraType, launchCameraAsync } = await picker();
  return picked(await launchCameraAsync({ cameraType: CameraType.front }), request);
};

/** Pages have no cropper: this keeps the middle in the requested shape. */
export async function openCropper({ path, width, height }: CropRequest): Promise<Picture> {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator');
  const whole = await pictureSize(path);
  // The larger ratio makes the kept part fit inside the picture. For 400 by 400 from 1600 by 800
  // the ratios are 0.25 and 0.5; 0.5 keeps 800 by 800, starting 400 from the left and 0 from the
  // top.
  const scale = Math.max(width / whole.width, height / whole.height);
  const kept = { width: width / scale, height: height / scale };
  const middle = ImageManipulator.manipulate(path).crop({
    originX: (whole.width - kept.width) / 2,
    originY: (whole.height - kept.height) / 2,
    ...kept,
  });
  const size = { width, height };
  const picture = await onWhite(middle.resize(size), size).renderAsync();
  const { uri } = await picture.saveAsync({ format: SaveFormat.JPEG, compress: 0.9 });
  return { path: uri, width, height, size: (await blobAt(uri)).size };
}

async function picked({ assets }: ImagePickerResult, request: PictureRequest): Promise<Picture> {
  const chosen = assets?.[0];
  // A cancelled choice has no assets, and rejects with the same message as on phones.
  if (!chosen) throw new Error(failures.cancelled);
  const { cropping, width = 0, height = 0 } = request;
  return cropping
    ? openCropper({ path: chosen.uri, width, height })
    : drawnAnew(chosen.uri, request);
}
