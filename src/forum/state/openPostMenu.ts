import { setStringAsync } from 'expo-clipboard';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { equalMe } from '@/core/session/member';
import { settings } from '@/core/settings';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { toast } from '@/platform/toast';
import { ActionSheet } from '@/ui/dialogs/ActionSheet';
import { Alerts } from '@/ui/dialogs/Alerts';

export async function copyLink({ id }: ArticleJson) {
  if (await setStringAsync(`${settings.WEB_FORUM_DOMAIN}/forum/${id}`))
    toast(Strings.clipboardHint);
  else Alerts.alert(Strings.somethingWrong);
}

async function deletePost({ id }: ArticleJson) {
  try {
    await ApiClient.sharedInstance().deleteArticle(id);
    EventBus.emit('PostDeleted', id);
  } catch (error) {
    Alerts.alert(error instanceof Error ? error.message : String(error));
  }
}

export const confirmDeletion = (post: ArticleJson) =>
  alert(Strings.deletePostHint, undefined, [
    { text: Strings.cancel, style: 'cancel' },
    { text: Strings.confirm, style: 'destructive', onPress: () => void deletePost(post) },
  ]);

/** What can be done with a post from a list. */
export function openPostMenu(post: ArticleJson, navigator: Navigator): void {
  const actions = [copyLink, ...(equalMe(post.user) ? [confirmDeletion] : [])];
  const items = [Strings.copyLink, Strings.profileView_deletePost].slice(0, actions.length);
  ActionSheet.show({ items }, (index) => void actions[index]?.(post), navigator);
}
