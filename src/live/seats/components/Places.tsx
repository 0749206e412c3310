import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import type { OnAirEntry } from '../seating';
import { CELL, type MicSeatCellProps, RECEIVED, SEAT } from './MicSeatCell';

interface PlacesProps {
  /** The host first. */
  entries: readonly OnAirEntry[];
  /** There are some for guests. */
  hasSeats: boolean;
  /** Otherwise the host sits among them. */
  isHostAbove: boolean;
  /** What the host talks about. It stands beside them where guests would sit. */
  topic?: string;
  Cell: ComponentType<MicSeatCellProps>;
}

/** Where everybody on the stage has their place. */
export function Places({ entries, hasSeats, isHostAbove, topic, Cell }: PlacesProps) {
  const [host, ...guests] = entries;
  const seats = hasSeats ? guests : [];
  const places = isHostAbove || !host ? seats : [host, ...seats];
  return (
    <View style={styles.stage}>
      {host && isHostAbove && <Cell entry={host} place={1} isLarge />}
      {places.length > 0 && (
        <View style={styles.seats}>
          {places.map((entry, index) => (
            <Cell
              key={entry.id ?? `free ${index}`}
              entry={entry}
              place={index + (isHostAbove ? 2 : 1)}
            />
          ))}
          {!hasSeats && (
            <View style={styles.topic}>
              <Text numberOfLines={3} style={textStyles.strong}>
                {topic}
              </Text>
            </View>
          )}
        </View>
      )}
    </View>
  );
}

const { space } = getTheme();
const styles = StyleSheet.create({
  stage: {
    alignItems: 'center',
    gap: RECEIVED,
    paddingTop: space.s,
    paddingBottom: RECEIVED,
  },
  seats: {
    maxWidth: 4 * CELL,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: RECEIVED,
  },
  topic: { width: 3 * CELL, height: SEAT, justifyContent: 'center', paddingStart: space.s },
});
