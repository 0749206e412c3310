/*
 * Puts the member in the queue for a random chat and opens the chatroom with the first match. It
 * joins at once if the socket is connected, and otherwise with the next `connect` event. While
 * another screen covers this one, the connection is cut; on return it is restored and the member
 * joins anew.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EventBus, removeAll } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { Stage } from '../components/Stage';
import { Whispers } from '../components/Whispers';
import { openScreen } from '../state/openScreen';
import { SocketManager2 } from '../state/SocketManager2';

/** Waits for a stranger, and opens the chat with the first. */
export default function RandomTextChatWaitingView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('RandomTextChatWaitingView');
  useEffect(() => {
    const socket = SocketManager2.sharedInstance();
    let isAway = false;
    const join = () => {
      // Without a connection nothing is sent; the `connect` event calls `join` again.
      if (!isAway && socket.isConnected())
        socket.randomTextChatJoinPoolEvent(session.user?.id ?? 0);
    };
    const subscriptions = [
      EventBus.addListener('matched', (matchedData) => {
        // Must come before the chatroom opens: that covers this screen, and the listener for
        // `willDisappear` would cut the connection the chat needs. It also keeps a second match
        // from opening another room.
        removeAll(subscriptions);
        openScreen(navigator, 'views.RandomTextChatroomView', { matchedData });
      }),
      // A lost connection loses the place in the queue.
      EventBus.addListener('SocketManager2State', (state) => state === 'connect' && join()),
      // No matches during a call: the chat would open over it.
      navigator.listen(({ type }) => {
        if (type === 'willDisappear') {
          // Remembered so that the first `willAppear`, with no disappearance before it, doesn't
          // join a second time.
          isAway = true;
          socket.disconnect();
        } else if (type === 'willAppear' && isAway) {
          // Reset first, because `join` refuses while the member is away.
          isAway = false;
          socket.connect();
          // Sends only if the connection is already up; otherwise the `connect` listener joins as
          // soon as it is.
          join();
        }
      }),
    ];
    // Runs last, when the listeners for the answer are in place.
    join();
    return () => removeAll(subscriptions);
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
