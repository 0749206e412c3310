import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Stage } from '../components/Stage';
import { Whispers } from '../components/Whispers';
import { openScreen } from '../state/openScreen';
import { SocketManager2 } from '../state/SocketManager2';

/** Waits for a stranger; the first who comes opens the chat. */
export default function RandomTextChatWaitingView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('RandomTextChatWaitingView');
  useEffect(() => {
    const subscription = EventBus.addListener('matched', (matchedData) => {
      subscription.remove();
      openScreen(navigator, 'views.RandomTextChatroomView', { matchedData });
    });
    SocketManager2.sharedInstance().randomTextChatJoinPoolEvent(session.user?.id ?? 0);
    return () => subscription.remove();
  }, [navigator]);
  return (
    <Stage
      title={Strings.randomTextChatWaitingTitle}
      text={Strings.randomTextChatWaitingDesc}
      onClose={async () => (await catalog()).leaveRandomTextWaitingRoomWarningDialog(navigator)}
    >
      <View style={styles.middle}>
        <Whispers isSeeking />
      </View>
    </Stage>
  );
}

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
