import { ApiClient } from '@/api/ApiClient';
import { mayUpload } from '@/media/pictures/mayUpload';
import { showAddPictureActionSheet } from '@/media/pictures/pick';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import type { Navigator } from '@/platform/navigator/types';

/** A profile picture as it was uploaded. */
interface ProfilePicture {
  /** Its place on the device. */
  path: string;
  id: number;
}

/** Lets a newcomer take or choose a profile picture, and uploads it. */
export function useProfilePicture(
  navigator: Navigator,
  onUploaded: (picture: ProfilePicture) => void,
) {
  const { upload, progress } = usePictureUpload({
    async send(path, onProgress) {
      // Only for its warning: what becomes of the picture is the service's affair.
      void mayUpload(path, 'refuse');
      const { id = 0 } = await ApiClient.sharedInstance().normalPicturesCreate(path, onProgress);
      onUploaded({ path, id });
    },
  });
  return { pick: () => showAddPictureActionSheet(navigator, upload), progress };
}
