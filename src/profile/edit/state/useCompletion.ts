import { useRef, useState } from 'react';
import { useOneAtATime } from '@/core/useOneAtATime';
import { mayUpload } from '@/media/pictures/mayUpload';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import type { Picture } from '@/models/Picture';
import type { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { saveProfile } from './saveProfile';
import { sendPicture } from './sendPicture';

/** Completes a profile for calls, which need a picture and an intro. */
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
  // The picture may still be uploading when the intro is written.
  const earlier = useRef<Promise<unknown>>(undefined);

  const { upload, progress } = usePictureUpload({
    check: (path) => mayUpload(path, 'accept'),
    send: (path, onProgress) =>
      sendPicture(path, onProgress, {
        profilePicture: setPicture,
        matchPicture: setMatchPicture,
      }),
  });

  /** Only changed fields: others may have been changed on another phone. */
  async function send() {
    await earlier.current;
    return saveProfile({
      ...(matchPicture && { picture_id: matchPicture.id }),
      // A removed picture is not saved; the previous one stays.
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
    /** The profile as saved by the service. */
    saved,
    isSaving: isBusy,
    /** Runs in the background. */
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
