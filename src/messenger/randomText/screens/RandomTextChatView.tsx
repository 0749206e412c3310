/*
 * Shows the start screen of the random chat and ties the socket's lifetime to it: mounting starts
 * the connection with the member's token, unmounting destroys it. Connection events switch the
 * start button between ready and "connecting". The waiting screen it opens uses the same socket.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useEvent } from '@/core/useEvent';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { StartButton } from '@/ui/StartButton';
import { Stage } from '../components/Stage';
import { Whispers } from '../components/Whispers';
import { openScreen } from '../state/openScreen';
import { SocketManager2 } from '../state/SocketManager2';

/** The way into a chat with a stranger. */
export default function RandomTextChatView({ navigator }: { navigator: Navigator }) {
  useScreenTracking('RandomTextChatView');
  const socket = SocketManager2.sharedInstance();
  // React calls the passed `isConnected` once for the first value. That matters when the socket is
  // already connected, because the events report only later changes.
  const [isConnected, setConnected] = useState(socket.isConnected);
  useEvent('SocketManager2State', (state) => setConnected(state === 'connect'));
  useEffect(() => {
    // Does nothing while a connection is already wanted, so showing this screen again keeps the
    // existing one.
    socket.start(ApiClient.sharedInstance().authData.token);
    // All screens of the chat lie above this one: when it closes, the member has left them.
    return () => {
      // Also withdraws the wish for a connection, so a socket library that is still loading opens
      // nothing afterwards.
      socket.destroy();
      // A mutual like has made a new friend.
      EventBus.emit('updateRoomList');
    };
  }, [socket]);
  return (
    <Stage
      title={Strings.randomTextChatTitle1}
      text={Strings.randomTextChatTitle2}
      onClose={() => navigator.popToRoot()}
    >
      <View style={styles.middle}>
        <Whispers />
      </View>
      <StartButton
        text={Strings.randomTextChatStart}
        obstacle={isConnected ? undefined : Strings.connecting}
        onPress={() => openScreen(navigator, 'views.RandomTextChatWaitingView')}
      />
    </Stage>
  );
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, justifyContent: 'center' },
});
