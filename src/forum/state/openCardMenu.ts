import { ApiClient } from '@/api/ApiClient';
import { copyText } from '@/core/copyText';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { loadUnreadNotificationCount } from '@/core/mainScreen/unreadCounts';
import { quietly } from '@/core/quietly';
import { sendOnce } from '@/core/sendOnce';
import { equalMe } from '@/core/session/member';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { toast } from '@/platform/toast';
import { Alerts } from '@/ui/dialogs/Alerts';
import { offer } from './offer';

export async function copyLink({ id }: ArticleJson) {
  if (await copyText(`${settings.WEB_FORUM_DOMAIN}/forum/${id}`)) toast(Strings.clipboardHint);
}

/** The post that is being deleted. */
const leaving = createStore<number | undefined>(undefined);
export const useIsLeaving = ({ id }: { id: number }) => leaving.use() === id;

async function deletePost({ id }: ArticleJson) {
  leaving.set(id);
  function tell() {
    EventBus.emit('PostDeleted', id);
    // What others have done there is no news any more.
    quietly(loadUnreadNotificationCount);
  }
  try {
    await sendOnce(ApiClient.sharedInstance().deleteArticle, [id], { arrive: tell });
    tell();
  } catch (error) {
    Alerts.failure(error);
  } finally {
    leaving.set(undefined);
  }
}

export const confirmDeletion = (post: ArticleJson) =>
  alert(Strings.deletePostHint, undefined, [
    { text: Strings.cancel, style: 'cancel' },
    { text: Strings.confirm, style: 'destructive', onPress: () => void deletePost(post) },
  ]);

/** The menu of a post in a list. */
export function openCardMenu(post: ArticleJson, navigator: Navigator): void {
  const copy = { text: Strings.copyLink, act: () => void copyLink(post) };
  const remove = {
    text: Strings.profileView_deletePost,
    isGrave: true,
    act: () => confirmDeletion(post),
  };
  offer(equalMe(post.user) ? [copy, remove] : [copy], navigator);
}
