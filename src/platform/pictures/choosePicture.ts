import { alert, choose } from '../alerts';
import { openPermissionSetting } from '../systemSettings';
import { openCamera, openPicker } from '.';
import { failures } from './types';

interface PictureDialog {
  title: string;
  cancelButtonTitle: string;
  takePhotoButtonTitle: string;
  chooseFromLibraryButtonTitle: string;
  /** An additional row; when it is pressed, the result has its name. */
  customButton?: { name: string; title: string };
  maxWidth?: number;
  maxHeight?: number;
  /** Shown after a refusal, with a button to the settings. */
  permissionDenied: { title: string; text: string; reTryTitle: string; okTitle: string };
}

interface ChosenPicture {
  uri?: string;
  width?: number;
  height?: number;
  fileSize?: number;
  customButton?: string;
}

/** Offers camera and library. Resolves with nothing when the member cancels, or has not allowed it: that they are told. */
export async function choosePicture(dialog: PictureDialog): Promise<ChosenPicture> {
  const { title, customButton, permissionDenied } = dialog;
  const options = [dialog.takePhotoButtonTitle, dialog.chooseFromLibraryButtonTitle];
  if (customButton) options.push(customButton.title);
  const cancelButtonIndex = options.push(dialog.cancelButtonTitle) - 1;
  const row = await choose({ title, options, cancelButtonIndex });
  if (row === cancelButtonIndex) return {};
  if (row > 1) return { customButton: customButton?.name };

  try {
    const { path, size, ...rest } = await (row === 0 ? openCamera : openPicker)({
      compressImageMaxWidth: dialog.maxWidth,
      compressImageMaxHeight: dialog.maxHeight,
    });
    return { uri: path, fileSize: size, ...rest };
  } catch (failure) {
    const reason = failure instanceof Error && failure.message;
    if (reason === failures.cancelled) return {};
    if (reason !== failures.camera && reason !== failures.library) throw failure;
    const { text, reTryTitle, okTitle } = permissionDenied;
    alert(permissionDenied.title, text, [
      { text: okTitle },
      { text: reTryTitle, onPress: openPermissionSetting },
    ]);
    return {};
  }
}
