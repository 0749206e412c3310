import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { selectedTab } from '@/core/mainScreen/mainTabs';
import { loadUnreadNotificationCount, markUnread } from '@/core/mainScreen/unreadCounts';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { getCurrentChatRoomUser } from '@/core/session/marks';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import type { EntryKind } from '@/models/entryKinds';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { User } from '@/models/User';
import { topNavigator } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { NotiType } from '@/ui/dialogs/NotiType';
import { OLNotificationBuilder } from '@/ui/dialogs/OLNotificationBuilder';
import { noticeOf } from '../state/entryWords';
import { isMuted, learnStates, loadMutedRooms } from '../state/mutedRooms';
import { openConversation } from '../state/openConversation';

/** Kinds with longer notices. */
const lingering: readonly EntryKind[] = ['gift', 'present', 'like', 'missedCall'];

const isPaid = ({ mode }: ChatNews) => mode === 'professional';

/** A random text chat can't be muted, but may share a muted conversation's number. */
const isSilenced = (news: ChatNews) => !news.is_random_text_room && isMuted(news.room_id);

/** Not for the open chat, not over another notice, and not during a call. */
function mayInterrupt(news: ChatNews): boolean {
  const { callState, CallState, notificationDidMount } = session;
  const isFree = callState === CallState.None || callState === CallState.Seeking;
  return isFree && !notificationDidMount && !sameId(getCurrentChatRoomUser(), roomIdOf(news));
}

async function openChat(news: ChatNews, navigator: Navigator) {
  const roomId = roomIdOf(news);
  if (!roomId) return;
  const isStar = isPaid(news);
  if (!isStar && session.user?.shouldVerifyGuest()) {
    (await catalog()).guestVerified(navigator);
    return;
  }
  const roomCall = Object.assign(ModelMapper(news, Room) ?? new Room(), {
    other: ModelMapper(news.user, User),
  });
  const { isRandomTextRoom } = roomCall;
  openConversation({ roomId, roomCall, isRandomTextRoom, isStar }, topNavigator());
}

/**
 * Shows notices of other members' entries anywhere in the app, and marks the messages tab. A muted conversation changes
 * only its own row.
 */
export function tellChatNews(screen: MainScreen): void {
  const { navigator } = screen;
  quietly(loadMutedRooms);

  function tell(news: ChatNews): void {
    const { kind } = news;
    const notice = new OLNotificationBuilder(navigator)
      .setType(kind === 'like' ? NotiType.RealTimeLike : NotiType.RealTimeMessage)
      .setDuration(lingering.includes(kind) ? 3 : 2);
    const told = { ...news, message: noticeOf(kind, news.message) };
    const open = () => void openChat(news, navigator);
    // The call could only have been answered with a membership.
    const buy = () => new PurchaseController(navigator).showIntro('star_premium');
    if (kind === 'missedCall') notice.setStarMissedCallActions(told, open, buy);
    else notice.setChatRoomActions(told, open);
    notice.show();
  }

  function hear(news: ChatNews): void {
    // Entries written on the member's other phone are not unread.
    if (equalMe(news.user)) return;
    const { room_id: id, state, group_room_id, is_random_text_room: isRandomTextRoom } = news;
    if (state) learnStates([{ id, state, isGroupRoom: group_room_id != null, isRandomTextRoom }]);
    if (isSilenced(news)) return;
    if (mayInterrupt(news)) tell(news);
    const isStar = isPaid(news) || news.kind === 'like' || news.kind === 'missedCall';
    if (selectedTab() !== 'message') markUnread(isStar ? 'star' : 'message');
  }

  screen.listen('pairEntry', hear);
  screen.listen('missed_star_call', ({ id, mode, other }) =>
    hear({ kind: 'missedCall', id, room_id: id, mode, user: other as ChatNews['user'] }),
  );

  const renewMarks = () => quietly(loadUnreadNotificationCount);
  // Reading a chat elsewhere in the app renews the marks. The messages tab sees to its own.
  screen.listen('ConversationSeen', () => selectedTab() !== 'message' && renewMarks());
  screen.listen('NewsMissed', renewMarks);
}
