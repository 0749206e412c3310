import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { pickForumImage } from '@/media/pictures/dialogs';
import { type PictureAddress, showAddPictureActionSheet } from '@/media/pictures/pick';
import { imageResizer } from '@/media/pictures/resize';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { type Draft, withoutPicture } from './Draft';
import { judgePicture, type Verdict } from './judgePicture';

interface PictureOptions {
  draft: Draft;
  change: (fields: Partial<Draft>) => void;
  language?: number;
  /** Adds an entry for links to the list of picture sources. */
  addLink?: () => void;
  navigator: Navigator;
}

/** The service checks a small copy; the full picture is sent with the post. */
async function moderate(picture: string): Promise<Verdict> {
  const copy = await imageResizer(picture);
  if (!copy) throw new Error('The picture cannot be read');
  const { gender } = session.user ?? {};
  return ApiClient.sharedInstance().imageModerationInfo(copy, { gender });
}

/** The picture of the post, checked before it is accepted. */
export function usePicture({ draft, change, language, addLink, navigator }: PictureOptions) {
  const { isBusy, once } = useOneAtATime();
  const { user } = session;
  const isOffered = user?.forumAttachPictureConfig?.enabled_forum_upload_pic_languages?.some(
    (one) => one === language,
  );

  async function attach(picture: string) {
    const { forumCreate_failedToUploadPicture: title } = Strings;
    try {
      const moderation = judgePicture(await moderate(picture), session.user, language);
      if (moderation === 'bare') Alerts.alert(title, Strings.forumCreate_cantUploadPictureDesc);
      else if (moderation === 'undecided')
        Alerts.alert(title, Strings.forumCreate_failedToUploadPictureDesc);
      else change({ picture, moderation });
    } catch {
      Alerts.alert(Strings.cantConnect, Strings.tryAgainLater);
    }
  }
  function take(picture: PictureAddress) {
    if (picture) void once(() => attach(picture));
    else Alerts.alert(Strings.forumCreate_failedToUploadPicture);
  }

  return {
    /** The service is checking it. */
    isBusy,
    address: user?.enableForumAttachPublicPic ? draft.picture : undefined,
    isSensitive: Boolean(draft.picture) && draft.moderation?.category === 1,
    /** After removing a picture the member may choose another one, in every language. */
    canAdd: Boolean((isOffered && user?.enableForumAttachPublicPic) || draft.moderation),
    add: () =>
      isIOS ? void pickForumImage(take, true, addLink) : showAddPictureActionSheet(navigator, take),
    remove: () => change(withoutPicture),
  };
}

export type DraftPicture = ReturnType<typeof usePicture>;
