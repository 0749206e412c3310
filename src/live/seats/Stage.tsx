import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { isLow } from '../state/lowScreen';
import { LARGE, MicSeatCell, RECEIVED, SEAT, WORDS } from './components/MicSeatCell';
import { Places } from './components/Places';
import { SpeakersRow } from './SpeakersRow';
import { ownerOf, seated, seatPlaces } from './seating';

const { space } = getTheme();
const AROUND = 2 * space.s;
const HOST = LARGE + WORDS + RECEIVED;
const SEATS = 2 * (SEAT + WORDS + RECEIVED);
const LEAST = 36;

interface StageProps {
  /** The height that there is; otherwise the stage takes what it needs. */
  height?: number;
}

/** Whoever speaks, each on their place. Where there is little room, the host sits among the guests. */
export function Stage({ height = Number.POSITIVE_INFINITY }: StageProps) {
  const room = useRoom();
  const { onAir: known, onAirFeature } = room.seats.use();
  const onAir = Object.keys(known).length > 0 ? known : ownerOf(room.about.get().user);
  const seats = onAirFeature ? SEATS : 0;
  const isHostAbove = !onAirFeature || (!isLow && height >= HOST + seats + AROUND);
  if (height < (isHostAbove ? HOST : 0) + seats + AROUND)
    return (
      <SpeakersRow
        entries={seated(onAir, room.isHostedBy)}
        size={Math.max(LEAST, Math.min(SEAT, height - AROUND))}
        style={styles.short}
      />
    );
  return (
    <Places
      entries={seatPlaces(onAir, room.isHostedBy)}
      hasSeats={onAirFeature}
      isHostAbove={isHostAbove}
      Cell={MicSeatCell}
    />
  );
}

const styles = StyleSheet.create({
  short: { alignSelf: 'center', paddingVertical: space.s },
});
