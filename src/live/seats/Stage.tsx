import { StyleSheet, View } from 'react-native';
import { getTheme, hh } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { MicSeatCell } from './components/MicSeatCell';
import { seatPlaces } from './seating';

/** On a low screen the host sits among the others. */
const isLow = hh < 700;

/** Whoever speaks: the host, and the guests on the other seats. */
export function Stage() {
  const room = useRoom();
  const { onAir, onAirFeature } = room.seats.use();
  const [host, ...guests] = seatPlaces(onAir, room.isHostedBy);
  const places = isLow && host ? [host, ...guests] : guests;
  return (
    <View style={styles.stage}>
      {host && (!isLow || !onAirFeature) && <MicSeatCell entry={host} place={1} isLarge />}
      {onAirFeature && (
        <View style={styles.seats}>
          {places.map((entry, index) => (
            <MicSeatCell
              key={entry.id ?? `free ${index}`}
              entry={entry}
              place={index + (isLow ? 1 : 2)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: space.m, paddingVertical: space.s },
  seats: {
    maxWidth: 4 * 82,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: space.s,
  },
});
