import { createStore } from '@/core/createStore';
import { session } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { checkPushPermissions } from '@/platform/notifications';
import { isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** What the main screen shows of the member's wait for a partner. */
export interface MatchLine {
  /** The waiting view lies over the whole screen. */
  isWaitingViewVisible?: boolean;
  /** The other tabs have a bubble that leads back to the match tab. */
  waitingBubbleVisible?: boolean;
  /** A faster place in the line is on offer. */
  fastMatchEnabled?: boolean;
  fastMatchSuccess?: boolean;
  /** The member's place, once it is known. */
  lineupNumber?: string;
}

const line = createStore<MatchLine>({});

export const useMatchLine = line.use;
export const changeMatchLine = (changed: MatchLine) => line.set({ ...line.get(), ...changed });
export const endMatchLine = () => line.set({});

/** Only members who may wait in the background have the view over the other tabs. */
export function showWaitingView(): void {
  if (session.user?.backgroundWaitingConfig?.enabled)
    changeMatchLine({ isWaitingViewVisible: true });
}

/** The wait goes on; a notification tells when it is over, if the member allows notifications. */
export async function minimizeWaitingView(navigator: Navigator): Promise<void> {
  changeMatchLine({ isWaitingViewVisible: false });
  if (!isIOS) return;
  const { alert, badge, sound } = await checkPushPermissions();
  if (alert || badge || sound) return;
  (await catalog()).bgWaitingNotificationDialog(navigator);
}
