import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { markUnread } from '@/core/mainScreen/unreadCounts';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { isTalking } from '@/core/session/talking';
import { Strings } from '@/i18n/Strings';
import { entriesOf } from '@/platform/navigator/layers';
import { getLayers, topNavigator } from '@/platform/navigator/navigator';
import { SocketManager } from '@/realtime/SocketManager';
import { Alerts } from '@/ui/dialogs/Alerts';
import { NotiType } from '@/ui/dialogs/NotiType';
import { OLNotificationBuilder } from '@/ui/dialogs/OLNotificationBuilder';
import { saidYes } from '../call/saidYes';

const SECONDS = 3;

/** Whether the match is still open, and goes on with the friends' call by itself. */
const isShown = (id: Id) =>
  entriesOf(getLayers()).some(
    ({ options: { screen, passProps } }) =>
      screen === 'views.MatchView' && sameId(Object(passProps).mate?.id, id),
  );

async function openChat(friendId: Id) {
  const room = await ApiClient.sharedInstance().fetchRoomByOther({ other_user_id: friendId });
  if (!room?.id) return;
  const passProps = { roomId: room.id, roomCall: room };
  topNavigator().push({ screen: 'views.ChatroomViewV2', passProps });
}

/**
 * A partner may say yes after the member has left the match or restarted the app. Then this tells the member, and the
 * new friend doesn't wait in a call.
 */
export function tellNewFriends(screen: MainScreen): void {
  /** The service repeats its message when the answer was lost. */
  const told = new Set<string>();
  screen.listen('decide', ({ success, mate_id: id, mate }) => {
    if (!success) return;
    EventBus.emit('updateRoomList');
    if (id === undefined || isShown(id) || told.has(String(id))) return;
    told.add(String(id));
    quietly(async () => {
      if (await saidYes.isHere(id)) SocketManager.sharedInstance().stopConnecting(id);
    });
    if (selectedTab() !== 'message') markUnread('message');
    const { user } = Object(mate);
    if (!user || isTalking()) return;
    new OLNotificationBuilder(screen.navigator)
      .setType(NotiType.RealTimeMessage)
      .setDuration(SECONDS)
      .setChatRoomActions({ user, message: Strings.becomeFriendHint }, () => {
        openChat(user.id).catch(Alerts.failure);
      })
      .show();
  });
}
