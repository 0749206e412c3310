import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { OnAirEntry } from '../seating';
import { CELL, type MicSeatCellProps, RECEIVED } from './MicSeatCell';

interface PlacesProps {
  /** The host first. */
  entries: readonly OnAirEntry[];
  /** There are some for guests. */
  hasSeats: boolean;
  /** Otherwise the host sits among them. */
  isHostAbove: boolean;
  Cell: ComponentType<MicSeatCellProps>;
}

/** Where everybody on the stage has their place. */
export function Places({ entries: [host, ...guests], hasSeats, isHostAbove, Cell }: PlacesProps) {
  const places = isHostAbove || !host ? guests : [host, ...guests];
  return (
    <View style={styles.stage}>
      {host && isHostAbove && <Cell entry={host} place={1} isLarge />}
      {hasSeats && (
        <View style={styles.seats}>
          {places.map((entry, index) => (
            <Cell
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
  stage: {
    alignItems: 'center',
    gap: RECEIVED,
    paddingTop: getTheme().space.s,
    paddingBottom: RECEIVED,
  },
  seats: {
    maxWidth: 4 * CELL,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: RECEIVED,
  },
});
