/*
 * Puts the messages tab together: one list of conversations, or tabs with normal, professional and
 * voice rooms. A single manager serves all the pages. Presses on rows come up to this screen,
 * which decides between the guest's verification and opening the conversation. It also holds the
 * sign for star news and whether notifications are silent, and hands both down.
 */
import { useCallback, useEffect, useState } from 'react';
import { Vibration } from 'react-native';
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useUser } from '@/core/useUser';
import { onAppState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { checkPushPermissions } from '@/platform/notifications';
import { isAndroid, isIOS } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { SceneContainer } from '@/ui/SceneContainer';
import { roomKindOf } from '../chat/ChatRoom';
import { ChatMoreActions } from '../state/ChatMoreActions';
import { openConversation } from '../state/openConversation';
import { Conversations } from './components/Conversations';
import { RoomHistoryNavbar } from './components/RoomHistoryNavbar';
import { RoomHistoryTabs } from './components/RoomHistoryTabs';
import { VoiceRooms } from './components/VoiceRooms';
import type { ListedRoom } from './ListedRoom';
import { type ChatListType, ListType } from './state/RecordListManager';
import { useRecordLists } from './state/useRecordLists';

/** Whether this iPhone shows no notifications of the app. Android asks by itself. */
function useIsSilent(): boolean {
  // Until the first check has answered, the app does not count as silent.
  const [isSilent, setSilent] = useState(false);
  useEffect(() => {
    if (!isIOS) return;
    // Silent means that all three are off: with only badges allowed, the answer is false. A failed
    // check also gives false.
    const check = () =>
      checkPushPermissions().then(
        ({ alert, badge, sound }) => setSilent(!alert && !badge && !sound),
        () => setSilent(false),
      );
    check();
    // The permission can be changed in the system settings meanwhile, so it is checked again when
    // the app becomes active.
    const subscription = onAppState((state) => state === 'active' && check());
    return () => subscription.remove();
  }, []);
  return isSilent;
}

/** The messages tab. */
export default function RoomHistoryListView({ navigator }: { navigator: Navigator }) {
  const user = useUser();
  useScreenTracking('RoomHistoryListView');
  const [hasStarNews, setStarNews] = useState(false);
  // News from the manager raises the sign, and `seeStarNews` lowers it through the tabs'
  // `onStarPage`.
  const manager = useRecordLists(() => setStarNews(true));
  const seeStarNews = useCallback(() => setStarNews(false), []);
  const isSilent = useIsSilent();

  async function press(room: ListedRoom) {
    const { id = 0, isGroupRoom, isRandomTextRoom } = room;
    const isStar = room.mode === ListType.Professional;
    // Only rooms outside the professional list ask a guest to verify. Professional ones open at
    // once.
    if (!isStar && user?.shouldVerifyGuest()) (await catalog()).guestVerified(navigator);
    else
      openConversation(
        { roomId: id, roomCall: room, isStar, isGroupRoom, isRandomTextRoom },
        navigator,
      );
  }
  function showActions(room: ListedRoom) {
    if (isAndroid) Vibration.vibrate(100);
    ChatMoreActions.more({ ...room, id: room.id ?? 0 }, roomKindOf(room), navigator);
  }
  // With the type as key, a change from one list to the other mounts a new component and does not
  // carry over the state of the old one.
  const conversations = (type: ChatListType) => (
    <Conversations
      key={type}
      type={type}
      manager={manager}
      navigator={navigator}
      isSilent={isSilent}
      onPress={press}
      onLongPress={showActions}
    />
  );
  // Tabs need both conditions. With `hasOthers` alone the professional list fills the screen, and
  // without `hasOthers` the normal one does. An angel has matches even when there is no match tab.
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
