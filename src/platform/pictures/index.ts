import type { Options, PickerErrorCode } from 'react-native-image-crop-picker';
import { isIOS } from '../os';
import { type CropRequest, failures, type Picture, type PictureRequest } from './types';

const library = () => import('react-native-image-crop-picker');

/** Opens the phone's pictures. Rejects with one of `failures`, or with what else went wrong. */
export const openPicker = (request: PictureRequest): Promise<Picture> =>
  picked(async () => (await library()).openPicker(photo(request)));

export const openCamera = (request: PictureRequest): Promise<Picture> =>
  picked(async () => (await library()).openCamera({ ...photo(request), useFrontCamera: true }));

export const openCropper = (request: CropRequest): Promise<Picture> =>
  picked(async () => (await library()).openCropper({ ...photo(request), path: request.path }));

const photo = (request: PictureRequest) =>
  ({ ...request, mediaType: 'photo', forceJpg: true }) satisfies Options;

const messages: Partial<Record<PickerErrorCode, string>> = {
  E_NO_LIBRARY_PERMISSION: failures.library,
  E_NO_CAMERA_PERMISSION: failures.camera,
  E_PICKER_CANCELLED: failures.cancelled,
};

async function picked(open: () => Promise<Picture>): Promise<Picture> {
  try {
    const { path, width, height, size } = await open();
    return { path: isIOS ? `file://${path}` : path, width, height, size };
  } catch (error) {
    const message = messages[(error as { code: PickerErrorCode }).code];
    throw message ? new Error(message) : error;
  }
}
