/*
 * Opens the platform's dialog for taking or choosing one picture and hands the resulting address
 * to a callback. A failed dialog ends up as an empty answer, so the callers check for a missing
 * address instead of catching errors. Depending on the purpose, the picture then goes on as it is,
 * through the cropper or through compression.
 */
import { Strings } from '@/i18n/Strings';
import { openCropper } from '@/platform/pictures';
import { choosePicture } from '@/platform/pictures/choosePicture';
import { checkAndroidPhotoPermissions } from './permission';
import type { PictureAddress } from './pick';
import { compressed } from './resize';
import { tellLost } from './tellLost';

const permissionDenied = {
  title: Strings.tool_noImagePermissionTitle,
  text: Strings.tool_noImagePermissionDesc,
  reTryTitle: Strings.permissionSetting,
  okTitle: Strings.ok,
};
const ownPicture = {
  title: Strings.imagePicker_optionsTitle,
  cancelButtonTitle: Strings.imagePicker_optionsCancel,
  takePhotoButtonTitle: Strings.imagePicker_optionsTakePhoto,
  chooseFromLibraryButtonTitle: Strings.imagePicker_optionsLibrary,
  maxWidth: 1000,
  maxHeight: 1000,
  permissionDenied,
};

const choose = (dialog: Parameters<typeof choosePicture>[0]): ReturnType<typeof choosePicture> =>
  choosePicture(dialog).catch((error) => {
    tellLost(error);
    return {};
  });

/**
 * Unlike the other two, it asks for no Android permission first and also calls back without a
 * picture, with undefined.
 */
export async function pickNewcomersPicture(callback: (uri?: string) => void): Promise<void> {
  const { uri } = await choose(ownPicture);
  callback(uri);
}

/** Lets the member take or choose a picture and crop it. */
export async function pickImage(callback: (uri: string) => void): Promise<void> {
  if (!(await checkAndroidPhotoPermissions())) return;
  const { uri, width = 0, height = 0 } = await choose(ownPicture);
  if (!uri) return;
  // Cancelling in the cropper rejects.
  await openCropper({ path: uri, width, height }).then(({ path }) => callback(path), tellLost);
}

/** Chooses a picture for a post, uncropped. `onInsertLink` adds an entry for a link. */
export async function pickForumImage(
  callback: (uri: PictureAddress) => void,
  shouldCompress?: boolean,
  onInsertLink?: () => void,
): Promise<void> {
  if (!(await checkAndroidPhotoPermissions())) return;
  const { uri, customButton, fileSize, ...size } = await choose({
    title: Strings.tool_pickForumImageTitle,
    cancelButtonTitle: Strings.tool_pickForumImageCancel,
    takePhotoButtonTitle: Strings.tool_pickForumImageTakePhoto,
    chooseFromLibraryButtonTitle: Strings.tool_pickForumImageChooseLib,
    customButton: onInsertLink && { name: 'link', title: Strings.forum_insert_link },
    maxWidth: 1080,
    permissionDenied,
  });
  // The extra button exists only when `onInsertLink` was given, since the option is undefined
  // otherwise.
  if (customButton) onInsertLink?.();
  if (!uri) return;
  // A 3 MB picture is compressed, while one of 500 KB, or of unknown size, keeps its address. The
  // callback receives null if compressing fails.
  callback(shouldCompress ? await compressed({ path: uri, size: fileSize, ...size }) : uri);
}
