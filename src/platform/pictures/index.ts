/*
 * Opens the phone's picture library, camera or cropper and returns one picture. The exports differ
 * only in the call they make; `picked` does the rest for them: it waits for the light box, loads
 * the library, and brings paths and errors into the app's own form.
 */
import type { Image, PickerErrorCode } from 'react-native-image-crop-picker';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import { drawnAnew } from './drawnAnew';
import { type CropRequest, failures, type Picture, type PictureRequest } from './types';

type Library = typeof import('react-native-image-crop-picker');

/** Opens the phone's pictures. Rejects with one of `failures`, or with another error. */
export const openPicker = (request: PictureRequest): Promise<Picture> =>
  picked(request, (library, options) => library.openPicker(options));

export const openCamera = (request: PictureRequest): Promise<Picture> =>
  picked(request, (library, options) => library.openCamera({ ...options, useFrontCamera: true }));

export const openCropper = (request: CropRequest): Promise<Picture> =>
  picked(request, (library, options) => library.openCropper({ ...options, path: request.path }));

/**
 * Codes that are not listed here reach the caller as the original error.
 */
const messages: Partial<Record<PickerErrorCode, string>> = {
  E_NO_LIBRARY_PERMISSION: failures.library,
  E_NO_CAMERA_PERMISSION: failures.camera,
  E_PICKER_CANCELLED: failures.cancelled,
};

function optionsFor(request: PictureRequest) {
  const options = { ...request, mediaType: 'photo', forceJpg: true } as const;
  const { compressImageMaxWidth, compressImageMaxHeight } = request;
  if (isIOS || !compressImageMaxWidth || !compressImageMaxHeight) return options;
  // Android measures a picture as it is stored, which may be rotated.
  const longest = Math.max(compressImageMaxWidth, compressImageMaxHeight);
  // For limits of 500 by 1000, a portrait stored as 2000 by 1000 would shrink to 500 by 250. With
  // 1000 for both it becomes 1000 by 500, and `drawnAnew` then applies the real limits.
  return { ...options, compressImageMaxWidth: longest, compressImageMaxHeight: longest };
}

async function picked(
  request: PictureRequest,
  open: (library: Library, options: ReturnType<typeof optionsFor>) => Promise<Image>,
): Promise<Picture> {
  await lightBoxGone();
  try {
    const library = await import('react-native-image-crop-picker');
    const { path, width, height, size } = await open(library, optionsFor(request));
    // The `await` keeps a failure of `drawnAnew` inside this `try`.
    return isIOS ? { path: `file://${path}`, width, height, size } : await drawnAnew(path, request);
  } catch (error) {
    const message = messages[(error as { code: PickerErrorCode }).code];
    throw message ? new Error(message) : error;
  }
}
