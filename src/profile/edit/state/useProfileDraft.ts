import { useRef, useState } from 'react';
import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import { useEvent } from '@/core/useEvent';
import { useScreenEvent } from '@/core/useScreenEvent';
import { mayUpload } from '@/media/pictures/mayUpload';
import { usePictureUpload } from '@/media/pictures/usePictureUpload';
import { useUpload } from '@/media/recorder/useUpload';
import type { Picture } from '@/models/Picture';
import type { User } from '@/models/User';
import type { Voice } from '@/models/user/personFields';
import type { Navigator } from '@/platform/navigator/types';
import { SOUND_ENDING } from '@/platform/recording/types';
import { carriedOver, type Profile, profileOf, withIntro } from './Profile';
import { picturesOf, withPictures } from './pictures';
import { sendPicture } from './sendPicture';

/** The recording's file name. */
export const VOICE_FILE = `ol${SOUND_ENDING}`;

/** A recording has no id before it is uploaded. */
const isUnsent = (voice?: Voice) => voice !== undefined && voice.id === undefined;

/**
 * The saved profile, updated when it changes on another phone, and the edited one. Pictures and voice are uploaded at
 * once.
 */
export function useProfileDraft(user: User, navigator: Navigator) {
  const [store] = useState(() => {
    const profile = profileOf(user);
    return createStore({ before: profile, profile });
  });
  const { profile, before } = store.use();
  useEvent('AppCenterUserChanged', () => {
    if (!session.user) return;
    const { before, profile } = store.get();
    const now = profileOf(session.user);
    store.set({ before: now, profile: carriedOver(before, profile, now) });
  });
  // Uploads may change it between two renders.
  const change = (fields: Partial<Profile>) =>
    store.set({ ...store.get(), profile: { ...store.get().profile, ...fields } });

  const pictures = usePictureUpload({
    check: async (path) => !session.user?.enableImageModOnUpload || mayUpload(path, 'refuse'),
    send: (path, onProgress) =>
      sendPicture(path, onProgress, {
        profilePicture: (picture) =>
          change(withPictures([...picturesOf(store.get().profile), picture])),
        matchPicture: (picture) => change({ picture }),
      }),
  });

  const voice = useUpload((sent) => change({ voice: sent }), VOICE_FILE);
  const sendVoice = async () => !isUnsent(store.get().profile.voice) || voice.upload();
  // The voice is recorded on a screen above, and uploaded when that has closed.
  const isCovered = useRef(false);
  const isWaiting = useRef(false);
  useScreenEvent(navigator, ({ type }) => {
    if (type === 'willDisappear') isCovered.current = true;
    if (type !== 'willAppear') return;
    isCovered.current = false;
    if (isWaiting.current) void sendVoice();
    isWaiting.current = false;
  });

  return {
    profile,
    before,
    get: store.get,
    change,
    changeIntro: (intro: string) => change(withIntro(store.get().before, intro)),
    changeVoice(next?: Voice) {
      change({ voice: next });
      if (isCovered.current) isWaiting.current = true;
      else void sendVoice();
    },
    /** Returns whether the voice is uploaded. A failed upload can be repeated. */
    sendVoice,
    addPicture: pictures.upload,
    deletePicture: (gone: Picture) =>
      change(withPictures(picturesOf(profile).filter((picture) => picture !== gone))),
    sortPictures: (sorted: readonly Picture[]) => change(withPictures(sorted)),
    /** The progress of the running upload, from 0 to 1. */
    progress: pictures.progress ?? voice.progress,
  };
}

export type ProfileDraft = ReturnType<typeof useProfileDraft>;
