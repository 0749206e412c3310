/*
 * Draws the speakers from the room's live seats in one of two ways: a plain row of faces, or the
 * full layout of seat cells. The form and the height come from outside, through `useStageForm` and
 * the StageHeight context.
 */
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { useRoom } from '../room/useRoom';
import { MicSeatCell, SEAT } from './components/MicSeatCell';
import { Places } from './components/Places';
import { SpeakersRow } from './SpeakersRow';
import { ownerOf, seated, seatPlaces } from './seating';
import { StageHeight, useStageForm } from './stageForm';

const { space } = getTheme();
const LEAST = 36;

/** The speakers on their seats. */
export function Stage() {
  const room = useRoom();
  const form = useStageForm();
  const height = use(StageHeight);
  const { onAir: known, onAirFeature } = room.seats.use();
  const topic = room.about.usePart(({ roomTopic }) => roomTopic);
  // As long as the seats are empty, the room's owner stands in, so the stage is not bare before
  // the first entries arrive.
  const onAir = Object.keys(known).length > 0 ? known : ownerOf(room.about.get().user);
  // The row's faces follow the height. If `space.s` were 8, a height of 60 would give 44, while 40
  // would give 24, raised to LEAST.
  return form === 'row' ? (
    <SpeakersRow
      entries={seated(onAir, room.isHostedBy)}
      size={Math.max(LEAST, Math.min(SEAT, height - 2 * space.s))}
      style={styles.short}
    />
  ) : (
    <Places
      entries={seatPlaces(onAir, room.isHostedBy)}
      hasSeats={onAirFeature}
      isHostAbove={form === 'above'}
      topic={topic}
      Cell={MicSeatCell}
    />
  );
}

const styles = StyleSheet.create({
  short: { alignSelf: 'center', paddingVertical: space.s },
});
