import { useRef, useState } from 'react';
import { useOneAtATime } from '@/core/useOneAtATime';
import { mayUpload } from '@/media/pictures/mayUpload';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import type { Picture } from '@/models/Picture';
import type { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { saveProfile } from './saveProfile';
import { sendPicture } from './sendPicture';

/** What a call needs of a profile, a picture and an intro, and what is still missing. */
export function useCompletion(user?: User) {
  const [before] = useState(() => ({
    picture: user?.profilePicture,
    intro: user?.interests?.[0]?.title ?? '',
  }));
  const [picture, setPicture] = useState(before.picture);
  const [matchPicture, setMatchPicture] = useState<Picture>();
  const [intro, setIntro] = useState(before.intro);
  const [saved, setSaved] = useState<User>();
  const { isBusy, once } = useOneAtATime();
  // The picture may still be on its way when the intro is written.
  const earlier = useRef<Promise<unknown>>(undefined);

  const { upload, progress } = usePictureUpload({
    check: (path) => mayUpload(path, 'accept'),
    send: (path, onProgress) =>
      sendPicture(path, onProgress, {
        profilePicture: setPicture,
        matchPicture: setMatchPicture,
      }),
  });

  /** Only what is new: the rest may have been changed on another phone. */
  async function send() {
    await earlier.current;
    return saveProfile({
      ...(matchPicture && { picture_id: matchPicture.id }),
      // A picture that the member removed here is not published; the one before stays.
      ...(picture !== before.picture && picture && { profile_picture_id: picture.id }),
      ...(intro !== before.intro && intro && { interests: [{ title: intro }], intro }),
    });
  }
  return {
    picture,
    removePicture: () => setPicture(undefined),
    upload,
    progress,
    intro,
    setIntro,
    /** The profile as the service has it now. */
    saved,
    isSaving: isBusy,
    /** Nobody waits for the picture alone. */
    savePicture() {
      earlier.current = send().catch(() => {});
    },
    save: () =>
      once(async () => {
        try {
          setSaved(await send());
        } catch (error) {
          Alerts.failure(error);
        }
      }),
  };
}
