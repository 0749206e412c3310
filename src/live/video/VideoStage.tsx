import { StyleSheet, View } from 'react-native';
import { useRoom } from '../room/useRoom';
import { SpeakersRow } from '../seats/SpeakersRow';
import { seated } from '../seats/seating';

/** Small faces of the other speakers below a full-screen video. A press shows the seats. */
export function VideoStage() {
  const room = useRoom();
  const { onAir, onAirFeature } = room.seats.use();
  const guests = seated(onAir, room.isHostedBy).filter(({ id }) => !room.isHostedBy(id));
  return (
    <View style={styles.stage}>
      {onAirFeature && guests.length > 0 && <SpeakersRow entries={guests} />}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: {
    flex: 1,
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
});
