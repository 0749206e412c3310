import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Conversation } from '../../messages/Conversation';
import { Layers } from './Layers';
import { RoomHint } from './RoomHint';

/**
 * What is said, with the news above it. While there are some, the oldest lines are out of view, and none of them moves.
 * Whoever plays a game meanwhile reads only the conversation, and what is said to them.
 */
export function Talk({ isBesideGame = false }: { isBesideGame?: boolean }) {
  const [covered, setCovered] = useState(0);
  return (
    <>
      <View style={styles.place}>
        <View style={[styles.window, { top: covered }]}>
          <View style={[styles.whole, { top: -covered }]}>
            <Conversation />
          </View>
        </View>
      </View>
      {!isBesideGame && <Layers place="tray" />}
      <View
        onLayout={({ nativeEvent }) => setCovered(nativeEvent.layout.height)}
        style={styles.news}
      >
        <RoomHint place="room" />
        {!isBesideGame && <Layers place="news" />}
      </View>
      {!isBesideGame && (
        <View style={styles.flights}>
          <Layers place="flights" />
        </View>
      )}
    </>
  );
}

const whole = StyleSheet.absoluteFill;
const styles = StyleSheet.create({
  place: { flex: 1 },
  whole,
  window: { ...whole, overflow: 'hidden' },
  // However much there is to tell, the newest lines stay in view.
  news: {
    ...whole,
    bottom: undefined,
    maxHeight: '60%',
    overflow: 'hidden',
    pointerEvents: 'box-none',
  },
  flights: { ...whole, bottom: undefined, pointerEvents: 'none' },
});
