import { Fragment, useCallback, useEffect, useState } from 'react';
import { Vibration } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { useUser } from '@/core/useUser';
import { onAppState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { checkPushPermissions } from '@/platform/notifications';
import { isAndroid, isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { SceneContainer } from '@/ui/SceneContainer';
import { roomKindOf } from '../chat/ChatRoom';
import type { ChatroomProps } from '../screens';
import { ChatMoreActions } from '../state/ChatMoreActions';
import { Conversations } from './components/Conversations';
import { RandomTextChatButton } from './components/RandomTextChatButton';
import { RoomHistoryNavbar } from './components/RoomHistoryNavbar';
import { RoomHistoryTabs } from './components/RoomHistoryTabs';
import { VoiceRooms } from './components/VoiceRooms';
import type { ListedRoom } from './ListedRoom';
import { type ChatListType, ListType } from './state/RecordListManager';
import { useRecordLists } from './state/useRecordLists';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has pressed a conversation; its screen comes next. */
    ConversationOpens: ChatroomProps;
  }
}

/** Whether this iPhone shows nothing of what the app has to tell. Android asks by itself. */
function useIsSilent(): boolean {
  const [isSilent, setSilent] = useState(false);
  useEffect(() => {
    if (!isIOS) return;
    const check = () =>
      checkPushPermissions().then(
        ({ alert, badge, sound }) => setSilent(!alert && !badge && !sound),
        () => setSilent(false),
      );
    check();
    const subscription = onAppState((state) => state === 'active' && check());
    return () => subscription.remove();
  }, []);
  return isSilent;
}

/** The messages tab: everybody the member talks to. */
export default function RoomHistoryListView({ navigator }: { navigator: Navigator }) {
  const user = useUser();
  useScreenTracking('RoomHistoryListView');
  const [hasStarNews, setStarNews] = useState(false);
  const { manager, read } = useRecordLists(() => setStarNews(true));
  const seeStarNews = useCallback(() => setStarNews(false), []);
  const isSilent = useIsSilent();

  function open(room: ListedRoom, more: Partial<ChatroomProps> = {}) {
    const passProps: ChatroomProps = {
      roomId: room.id ?? 0,
      roomCall: room,
      isStar: room.mode === ListType.Professional,
      isGroupRoom: room.isGroupRoom,
      isRandomTextRoom: room.isRandomTextRoom,
      onStarLikedStateUpdate: (id) => manager.updateStarInfo(id, { liked: true }),
      ...more,
    };
    EventBus.emit('ConversationOpens', passProps);
    navigator.push({ screen: 'views.ChatroomViewV2', passProps });
    read(room);
  }
  useEvent('OpenChatRoom', ({ roomCall, ...chat }) =>
    open({ ...roomCall, id: Number(chat.roomId) }, chat),
  );

  async function press(room: ListedRoom) {
    if (room.mode !== ListType.Professional && user?.shouldVerifyGuest())
      (await catalog()).guestVerified(navigator);
    else open(room);
  }
  function showActions(room: ListedRoom) {
    if (isAndroid) Vibration.vibrate(100);
    ChatMoreActions.more({ ...room, id: room.id ?? 0 }, roomKindOf(room), navigator);
  }
  const conversations = (type: ChatListType) => (
    <Fragment key={type}>
      <Conversations
        type={type}
        manager={manager}
        navigator={navigator}
        isSilent={isSilent}
        onPress={press}
        onLongPress={showActions}
      />
      {user?.textMatchConfig?.enabled && <RandomTextChatButton navigator={navigator} />}
    </Fragment>
  );
  const hasOthers = UserTabs.isStarTabExist() || UserTabs.isAngelTabExist();
  const hasMatches = UserTabs.isMatchTabExist() || user?.isAngel;
  return (
    <SceneContainer>
      <RoomHistoryNavbar navigator={navigator} />
      {hasOthers && hasMatches ? (
        <RoomHistoryTabs
          manager={manager}
          hasStarNews={hasStarNews}
          onStarPage={seeStarNews}
          pages={[
            () => conversations(ListType.Normal),
            () => conversations(ListType.Professional),
            () => <VoiceRooms list={manager.lists.voiceRoom} navigator={navigator} />,
          ]}
        />
      ) : (
        conversations(hasOthers ? ListType.Professional : ListType.Normal)
      )}
    </SceneContainer>
  );
}
