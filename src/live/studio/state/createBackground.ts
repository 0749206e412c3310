/*
 * Keeps the picture behind the host's next room, from the preset or a fresh choice to the data
 * sent with the room. A chosen picture is checked first and stays local until publish uploads it.
 * The preset arrives late and gives way to whatever the host has done by then.
 */
import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { type Id, session } from '@/core/session/state';
import { mayUpload } from '@/media/pictures/mayUpload';
import { openPicker, type PictureAddress } from '@/media/pictures/pick';
import type { User } from '@/models/User';
import { FirebaseManager } from '@/realtime/FirebaseManager';

interface Picture {
  url: string;
  id?: Id;
  /** Not uploaded yet. */
  isNew?: boolean;
}

const database = FirebaseManager.sharedInstance();

/** Whether the member may choose a background. */
export const mayHaveBackground = (me?: User | null) =>
  Boolean(
    me?.enableUploadStreamerBackground ||
      me?.checkVLevelPrivilege({ type: 'upload_streamer_background' }),
  );

/** The background of the host's next room. The last one is preset. */
export function createBackground() {
  const state = createSlice<{ picture?: Picture; isChecked: boolean }>({ isChecked: true });
  // Set by the first choice or removal and never reset, so a slow answer in load can't overwrite
  // either.
  let isTouched = false;
  let checking: Promise<void> | undefined;

  const put = (picture?: Picture) => {
    isTouched = true;
    state.change({ picture });
  };

  async function check(path: string): Promise<void> {
    state.change({ isChecked: false });
    // Angels skip the check. For others a refused picture changes nothing, and the earlier one
    // stays.
    const isFine = session.user?.isAngel || (await mayUpload(path, 'refuse'));
    if (isFine) put({ url: path, isNew: true });
    state.change({ isChecked: true });
  }

  const take = (path: PictureAddress) => {
    if (path) checking = check(path);
  };

  return {
    ...state,

    load(): void {
      const id = session.user?.id ?? '';
      if (!mayHaveBackground(session.user)) {
        database.clearStreamBackground(id);
        return;
      }
      quietly(async () => {
        const { url, backgroundPictureId } = (await database.getRadioBackgroundImage(id)) ?? {};
        if (url && !isTouched) state.change({ picture: { url, id: backgroundPictureId } });
      });
    },
    choose: () => openPicker({ isBigSize: true, shouldCompress: true, callback: take }),
    // Storing no picture also counts as a touch, so a late preset doesn't bring the removed one
    // back.
    remove: () => put(),

    /** The data for the room. A new picture is uploaded first, once. */
    async publish(): Promise<{ backgroundImage?: string; backgroundPictureId?: Id }> {
      // Without this wait a picture still being checked would be missing from the room. If none
      // was chosen, checking is undefined and the code goes on.
      await checking;
      const { picture } = state.get();
      // A preset or an already uploaded picture goes out as it is; without a picture both fields
      // are undefined.
      if (!picture?.isNew)
        return { backgroundImage: picture?.url, backgroundPictureId: picture?.id };
      // After the upload put stores the new url and id without isNew, which is why a second start
      // sends nothing again.
      const { id, clear } = await ApiClient.sharedInstance().uploadForumPicture(picture.url);
      if (!clear?.url) throw new Error('The service has kept no picture');
      // Another may have been chosen meanwhile.
      if (state.get().picture === picture) put({ url: clear.url, id });
      return { backgroundImage: clear.url, backgroundPictureId: id };
    },
  };
}
