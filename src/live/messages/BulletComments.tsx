import { StyleSheet, View } from 'react-native';
import { leftToRight } from '@/platform/direction';
import { Boundary } from '@/platform/navigator/Boundary';
import { useRoom } from '../room/useRoom';
import { useScene } from '../room/useScene';
import { BulletLane } from './components/BulletLane';

/** The comments that fly from the right edge to the left one, each in its lane. */
export default function BulletComments() {
  const { flying } = useRoom().bullets.use();
  const isOverVideo = useScene() === 'video';
  return (
    flying.some(Boolean) && (
      <View style={[styles.band, isOverVideo && styles.overVideo, leftToRight]}>
        {flying.map((flight, lane) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the lanes never change
          <View key={lane} style={styles.lane}>
            {flight && (
              <Boundary key={flight.number} place="bullet comment" isOptional>
                <BulletLane comment={flight.comment} />
              </Boundary>
            )}
          </View>
        ))}
      </View>
    )
  );
}

const styles = StyleSheet.create({
  band: { position: 'absolute', top: 0, width: '100%', gap: 16, pointerEvents: 'none' },
  overVideo: { top: -200 },
  lane: { height: 40, alignItems: 'flex-start' },
});
