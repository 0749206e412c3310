import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { checkPushPermissions } from '@/platform/notifications';
import { isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const isUp = createStore(false);

/** Whether the view of the search is open over all tabs. It is drawn only during a search. */
export const useWaitingView = isUp.use;

/** Only members who may wait in the background have this view. */
export const showWaitingView = () =>
  isUp.set(Boolean(session.user?.backgroundWaitingConfig?.enabled));

export const hideWaitingView = () => isUp.set(false);

/** Hides the view. Without notifications a dialog offers to allow them. */
export async function minimizeWaitingView(navigator: Navigator): Promise<void> {
  hideWaitingView();
  if (!isIOS) return;
  const { alert, badge, sound } = await checkPushPermissions();
  if (alert || badge || sound) return;
  (await catalog()).bgWaitingNotificationDialog(navigator);
}
