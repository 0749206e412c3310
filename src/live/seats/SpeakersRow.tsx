/*
 * Draws the given entries as one row of faces that is a single press target, labelled with the
 * names of the speakers. Faces shrink as the row fills, so that they stay on one line.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { Tappable } from '@/ui/Tappable';
import { useRoom } from '../room/useRoom';
import { SeatFace } from './components/SeatFace';
import { isVeiled, type OnAirEntry } from './seating';

interface SpeakersRowProps {
  entries: readonly OnAirEntry[];
  /** The largest size of a face; many are smaller. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** Small faces of the speakers, for scenes without seats. A press shows all seats. */
export function SpeakersRow({ entries, size = SMALL, style }: SpeakersRowProps) {
  const { panels } = useRoom();
  // The width of one face, if the padded row is shared equally and each face gives up one gap. If
  // `ww` were 360, `space.m` 16 and `space.xs` 4, ten entries would get 328 / 10 - 4 = 28.8 each,
  // and four would get 78, which `size` then caps. An empty list divides by 1, not by 0.
  const share = (ww - 2 * space.m) / Math.max(1, entries.length) - space.xs;
  return (
    <Tappable
      aria-label={[
        Strings.seats,
        ...entries.map((entry) => (isVeiled(entry) ? Strings.takenSeat : entry.username)),
      ]
        .filter(Boolean)
        .join(', ')}
      onPress={() => panels.showPanel('seats', {})}
      style={[styles.row, style]}
    >
      {entries.map((entry, place) => (
        <SeatFace key={entry.id ?? `taken ${place}`} entry={entry} size={Math.min(size, share)} />
      ))}
    </Tappable>
  );
}

const SMALL = 36;
const { space, touch } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xs,
    paddingHorizontal: space.m,
  },
});
