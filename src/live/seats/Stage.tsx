import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { CELL, LARGE, MicSeatCell, RECEIVED, SEAT, WORDS } from './components/MicSeatCell';
import { SpeakersRow } from './SpeakersRow';
import { ownerOf, seated, seatPlaces } from './seating';

const { space } = getTheme();
const ROWS = 2 * (SEAT + WORDS) + RECEIVED;
const HOST = LARGE + WORDS + RECEIVED;
const AROUND = 2 * space.s;
const LEAST = 36;

interface StageProps {
  /** The height that there is; otherwise the stage takes what it needs. */
  height?: number;
}

/** Whoever speaks: the host, and the guests on the other seats. On a low screen the host sits among them. */
export function Stage({ height = Number.POSITIVE_INFINITY }: StageProps) {
  const room = useRoom();
  const { onAir: known, onAirFeature } = room.seats.use();
  const onAir = Object.keys(known).length > 0 ? known : ownerOf(room.about.get().user);
  const isHostAbove = !isLow || !onAirFeature;
  const needed = (isHostAbove ? HOST : 0) + (onAirFeature ? ROWS + RECEIVED : 0) + AROUND;
  if (height < needed)
    return (
      <SpeakersRow
        entries={seated(onAir, room.isHostedBy)}
        size={Math.max(LEAST, Math.min(SEAT, height - AROUND))}
        style={styles.short}
      />
    );

  const [host, ...guests] = seatPlaces(onAir, room.isHostedBy);
  const places = isHostAbove || !host ? guests : [host, ...guests];
  return (
    <View style={styles.stage}>
      {host && isHostAbove && <MicSeatCell entry={host} place={1} isLarge />}
      {onAirFeature && (
        <View style={styles.seats}>
          {places.map((entry, index) => (
            <MicSeatCell
              key={entry.id ?? `free ${index}`}
              entry={entry}
              place={index + (isHostAbove ? 2 : 1)}
            />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { alignItems: 'center', gap: RECEIVED, paddingTop: space.s, paddingBottom: RECEIVED },
  seats: {
    maxWidth: 4 * CELL,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: RECEIVED,
  },
  short: { alignSelf: 'center', paddingVertical: space.s },
});
