import type { Id } from '@/core/session/state';
import type { Room } from '@/models/Room';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { RandomTextMatch } from './randomText/state/SocketManager2';

export interface ChatroomProps {
  roomId: Id;
  /** The conversation as its list knows it. */
  roomCall?: Room | false;
  isGroupRoom?: boolean;
  isRandomTextRoom?: boolean;
  /** With a star or a paid host. */
  isStar?: boolean;
  viewFrom?: string;
  /** A host writes to a member, which counts towards the host's mission. */
  sendMessageFromAngel?: boolean;
  /** Takes the opener's own mark off the conversation. */
  clearUnreadCount?: (roomId: Id) => void;
}

export interface MessengerScreens {
  'views.ChatroomViewV2': ChatroomProps;
  'views.RoomHistoryListView': object;
  'views.VoiceRoomView': object;
  'views.RandomTextChatView': object;
  'views.RandomTextChatWaitingView': object;
  'views.RandomTextChatroomView': { matchedData: RandomTextMatch };
  'views.RandomTextChatTimesUpView': Pick<RandomTextMatch, 'roomId' | 'matchedUser'>;
  'views.FriendRequestView': object;
}

export const messengerScreens: ScreenLoaders<MessengerScreens> = {
  'views.ChatroomViewV2': () => import('./chat/screens/ChatroomViewV2'),
  'views.RoomHistoryListView': () => import('./lists/RoomHistoryListView'),
  'views.VoiceRoomView': () => import('./lists/screens/VoiceRoomView'),
  'views.RandomTextChatView': () => import('./randomText/screens/RandomTextChatView'),
  'views.RandomTextChatWaitingView': () => import('./randomText/screens/RandomTextChatWaitingView'),
  'views.RandomTextChatroomView': () => import('./randomText/screens/RandomTextChatroomView'),
  'views.RandomTextChatTimesUpView': () => import('./randomText/screens/RandomTextChatTimesUpView'),
  'views.FriendRequestView': () => import('./friends/screens/FriendRequestView'),
};
