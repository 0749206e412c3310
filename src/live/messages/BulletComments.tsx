import { StyleSheet, View } from 'react-native';
import { Boundary } from '@/platform/navigator/Boundary';
import { useRoom } from '../room/useRoom';
import { useScene } from '../room/useScene';
import { isLow } from '../state/lowScreen';
import { BulletLane } from './components/BulletLane';

/** The paid comments, each flying in its lane. */
export default function BulletComments() {
  const room = useRoom();
  const { flying } = room.bullets.use();
  const isOverVideo = useScene() === 'video';
  const isTyping = room.input.usePart((input) => input.isTyping);
  return (
    flying.some(Boolean) && (
      <View
        style={[styles.band, isTyping && !isLow && styles.higher, isOverVideo && styles.overVideo]}
      >
        {flying.map((flight, lane) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lanes never change
          <View key={lane} style={styles.lane}>
            {flight && (
              <Boundary key={flight.number} place="bullet comment" isOptional>
                <BulletLane flight={flight} />
              </Boundary>
            )}
          </View>
        ))}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  // Over the oldest lines: the newest ones stay free.
  band: { position: 'absolute', top: 0, width: '100%', gap: 4, pointerEvents: 'none' },
  // With the keyboard up the conversation is low: keeps the member's own text free.
  higher: { top: -40 },
  overVideo: { top: -200 },
  lane: { height: 40, alignItems: 'flex-start' },
});
