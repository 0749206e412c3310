import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { checkPushPermissions } from '@/platform/notifications';
import { isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const isUp = createStore(false);

/** Whether the member wants to see their place in the line over all tabs. It is drawn only while there is one. */
export const useWaitingView = isUp.use;

/** Only members who may wait in the background have the view over the other tabs. */
export const showWaitingView = () =>
  isUp.set(Boolean(session.user?.backgroundWaitingConfig?.enabled));

export const hideWaitingView = () => isUp.set(false);

/** The wait goes on; a notification tells when it is over, if the member allows notifications. */
export async function minimizeWaitingView(navigator: Navigator): Promise<void> {
  hideWaitingView();
  if (!isIOS) return;
  const { alert, badge, sound } = await checkPushPermissions();
  if (alert || badge || sound) return;
  (await catalog()).bgWaitingNotificationDialog(navigator);
}
