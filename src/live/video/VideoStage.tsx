import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../room/useRoom';
import { SeatFace } from '../seats/components/SeatFace';
import { seated } from '../seats/seating';

const SIZE = 36;

/** While the picture fills the room, whoever speaks with the host stands small below it. A press shows the seats. */
export function VideoStage() {
  const room = useRoom();
  const { onAir, onAirFeature } = room.seats.use();
  const guests = seated(onAir, room.isHostedBy).filter(({ id }) => !room.isHostedBy(id));
  return (
    <View style={styles.stage}>
      {onAirFeature && guests.length > 0 && (
        <Tappable
          aria-label={Strings.seats}
          onPress={() => room.panels.showPanel('seats', {})}
          style={styles.guests}
        >
          {guests.map((entry) => (
            <SeatFace key={entry.id} entry={entry} size={SIZE} />
          ))}
        </Tappable>
      )}
    </View>
  );
}

const { space, touch } = getTheme();
const styles = StyleSheet.create({
  stage: {
    flex: 1,
    justifyContent: 'flex-end',
    alignItems: 'flex-start',
    pointerEvents: 'box-none',
  },
  guests: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
  },
});
