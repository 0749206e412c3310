import { setAsyncStorageItem } from '@/core/keep';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import * as pictures from '@/platform/pictures';
import { failures, type Picture } from '@/platform/pictures/types';
import { storage } from '@/platform/storage';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { showMissingPermission } from './permission';
import { compressed } from './resize';
import { tellLost } from './tellLost';

/** Null when a large picture could not be scaled down. */
export type PictureAddress = string | null;

type PickOptions = {
  /** For pictures that fill the screen. */
  isBigSize?: boolean;
  shouldCompress?: boolean;
} & (
  | { allInfo: true; callback: (picture: Picture & { uri: PictureAddress }) => void }
  | { allInfo?: false; callback: (uri: PictureAddress) => void }
);

interface Source {
  open: typeof pictures.openPicker;
  refusal: string;
  /** Stored once the source has failed on this iPhone. */
  failedKey: string;
}

const pickFrom =
  ({ open, refusal, failedKey }: Source) =>
  async (options: PickOptions): Promise<void> => {
    const { isBigSize, shouldCompress } = options;
    const [width, height] = isBigSize ? [720, 1280] : [800, 800];
    const hasFailed = !isIOS || (await storage.get(failedKey).catch(() => null)) !== null;
    let picture: Picture;
    try {
      picture = await open({
        width,
        height,
        // On an iPhone the member crops the picture, on Android it is sent whole.
        cropping: isIOS,
        compressImageMaxWidth: width,
        compressImageMaxHeight: height,
        cropperChooseText: Strings.confirm,
        cropperCancelText: Strings.cancel,
      });
    } catch (error) {
      tellLost(error);
      // On an iPhone the first refusal is the answer to the system's own question, just before.
      if (!hasFailed) await setAsyncStorageItem(failedKey, 'true');
      else if (error instanceof Error && error.message.includes(refusal)) showMissingPermission();
      return;
    }
    const uri = shouldCompress ? await compressed(picture) : picture.path;
    if (uri === null) tellLost();
    if (options.allInfo) options.callback({ ...picture, uri });
    else options.callback(uri);
  };

export const openPicker = pickFrom({
  open: pictures.openPicker,
  refusal: failures.library,
  failedKey: 'hasShowPickerDialog',
});

const openCamera = pickFrom({
  open: pictures.openCamera,
  refusal: failures.camera,
  failedKey: 'hasShowCameraDialog',
});

/** Offers camera and library. */
export const showAddPictureActionSheet = (
  navigator: Navigator,
  callback: (uri: PictureAddress) => void,
): void =>
  ActionSheet.show(
    {
      title: Strings.imagePicker_optionsTitle,
      items: [Strings.imagePicker_optionsTakePhoto, Strings.imagePicker_optionsLibrary],
    },
    (index) => void [openCamera, openPicker][index]?.({ callback }),
    navigator,
  );
