import { ApiClient } from '@/api/ApiClient';
import { openCamera, openPicker } from '@/core/pictures/pick';
import { imageResizer } from '@/core/pictures/resize';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';
import { usePictureUpload } from './usePictureUpload';

/** A profile picture as it was uploaded. */
export interface ProfilePicture {
  /** Its place on the device. */
  path: string;
  id: number;
}

/** Lets the member take or choose a profile picture, and uploads it while it is being judged. */
export function useProfilePicture(
  navigator: Navigator,
  onUploaded: (picture: ProfilePicture) => void,
) {
  const { upload, progress } = usePictureUpload(
    ApiClient.sharedInstance().normalPicturesCreate,
    ({ id = 0 }, path) => onUploaded({ path, id }),
  );

  function take(path: string | null) {
    if (!path) return;
    void judge(path);
    void upload(path);
  }

  const pick = () =>
    ActionSheet.show(
      {
        title: Strings.imagePicker_optionsTitle,
        items: [Strings.imagePicker_optionsTakePhoto, Strings.imagePicker_optionsLibrary],
      },
      (index) => void [openCamera, openPicker][index]?.({ callback: take }),
      navigator,
    );
  return { pick, progress };
}

/** Warns the member; what becomes of the picture is the service's affair. */
async function judge(path: string) {
  try {
    const small = (await imageResizer(path)) ?? path;
    const fields = { gender: session.user?.gender };
    const verdict = await ApiClient.sharedInstance().imageModeration(small, fields);
    if (!('invalid' in verdict && verdict.invalid)) return;
    Alerts.alert(
      Strings.starEditView_imageNudityAlertTitle,
      Strings.starEditView_imageNudityAlertDesc,
    );
  } catch {
    Alerts.alert(Strings.cantConnect, Strings.tryAgainLater);
  }
}
