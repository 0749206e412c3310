import { EventBus } from '@/core/EventBus';
import type { MainScreen } from '@/core/MainScreen';
import { selectedTab } from '@/core/mainTabs';
import { sameId } from '@/core/sameId';
import { getCurrentChatRoomUser } from '@/core/session/marks';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { markUnread } from '@/core/unreadCounts';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { NotiType } from '@/ui/dialogs/NotiType';
import { OLNotificationBuilder } from '@/ui/dialogs/OLNotificationBuilder';

interface OpenedChat {
  roomId?: Id;
  roomCall: Room;
  isRandomTextRoom?: boolean;
  /** A paid chat with a host. */
  isStar: boolean;
}

declare module '@/core/EventBus' {
  interface Events {
    /** Asks the open messages tab for a chat, so that the chat's row there follows what happens in it. */
    OpenChatRoom: OpenedChat;
  }
}

/** The notice for each kind of news, and for how many seconds it stays. */
const kinds = {
  message: [NotiType.RealTimeMessage, 2],
  audio_message: [NotiType.RealTimeAudio, 2],
  gift_message: [NotiType.RealTimeGift, 3],
  picture_message: [NotiType.RealTimeImage, 2],
  present_message: [NotiType.RealTimePresent, 3],
  star_like: [NotiType.RealTimeLike, 3],
} as const;
type Kind = keyof typeof kinds;

const isPaid = ({ mode }: ChatNews) => mode === 'professional';

/** Not about the chat that is open, not over another notice, and not during a call. */
function mayTell(news: ChatNews): boolean {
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
  const chat = { roomId, roomCall, isRandomTextRoom: roomCall.isRandomTextRoom, isStar };
  if (selectedTab() === 'message') EventBus.emit('OpenChatRoom', chat);
  else navigator.push({ screen: 'views.ChatroomViewV2', passProps: { ...chat } });
}

/** Tells of what other members send, wherever the member is in the app, and marks the messages tab. */
export function tellChatNews(screen: MainScreen): void {
  const { navigator } = screen;
  for (const kind of Object.keys(kinds) as Kind[])
    screen.listen(kind, (news) => {
      // Written on another phone of the member.
      if (equalMe(news.user)) return;
      const [type, seconds] = kinds[kind];
      if (mayTell(news))
        new OLNotificationBuilder(navigator)
          .setType(type)
          .setDuration(seconds)
          .setChatRoomActions(news, () => void openChat(news, navigator))
          .show();
      if (selectedTab() !== 'message')
        markUnread(kind === 'star_like' || isPaid(news) ? 'star' : 'message');
    });
}
