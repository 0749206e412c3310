/*
 * Enters a live room and shows its newest messages while keeping all of them for measuring. The
 * listener is set up at mount, before Enter can be pressed, so the first messages of a room aren't
 * missed.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { EventBus } from '@/core/EventBus';
import { getTheme } from '@/core/Theme';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { RealTimeMessage } from '@/realtime/RealTimeMessage';
import { Button } from '@/ui/Button';
import { TextField } from '@/ui/TextField';
import { textStyles } from '@/ui/textStyles';
import { Group } from './Group';
import { SignInFields } from './SignInFields';

const SHOWN = 20;

interface Heard {
  message: RealTimeMessage;
  /**
   * The device's clock in milliseconds at the moment of arrival. It isn't drawn.
   */
  at: number;
}

/** The messages of a live room as they arrive. The benchmark reads `heardMessages`. */
export default function RoomMessages() {
  const [room, setRoom] = useState('');
  const [newest, setNewest] = useState<Heard[]>([]);

  useEffect(() => {
    // Grows in place for as long as the page is mounted, so a reader of the global sees new
    // entries without fetching it again. Each mount starts an empty one.
    const heardMessages: Heard[] = [];
    Object.assign(globalThis, { heardMessages });
    const subscription = EventBus.addListener('SetRadioManagerMessages', (message) => {
      heardMessages.push({ message, at: Date.now() });
      // The slice is a new array, which React needs to see a change. After 25 messages it holds
      // the 6th to the 25th.
      setNewest(heardMessages.slice(-SHOWN));
    });
    return () => {
      subscription.remove();
      FirebaseManager.sharedInstance().leaveRadio();
    };
  }, []);

  return (
    <ScrollView contentContainerStyle={styles.page}>
      <SignInFields />
      <TextField label="Room" value={room} onChangeText={setRoom} />
      <Button text="Enter" onPress={() => FirebaseManager.sharedInstance().startRadio(room)} />
      <Group title="Newest messages">
        {newest.map(({ message }) => (
          <Text key={message.id} style={textStyles.body}>
            {message.text}
          </Text>
        ))}
      </Group>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: getTheme().space.l, gap: getTheme().space.l },
});
