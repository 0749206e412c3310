/*
 * Arranges the entries as cells: the host alone on top in a large cell, or as the first of the
 * seats, which wrap after four. The caller chooses the cell, so the live stage and its preview
 * share one layout.
 */
import type { ComponentType } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '@/ui/textStyles';
import type { OnAirEntry } from '../seating';
import { CELL, type MicSeatCellProps, RECEIVED, SEAT } from './MicSeatCell';

interface PlacesProps {
  /** The host first. */
  entries: readonly OnAirEntry[];
  /** Guests can have seats. */
  hasSeats: boolean;
  /** Otherwise the host sits among them. */
  isHostAbove: boolean;
  /** The room's topic, shown beside the host where there are no seats. */
  topic?: string;
  /**
   * Pass a component defined outside of render. One created during render would be a new type each
   * time, and React would mount the cells anew.
   */
  Cell: ComponentType<MicSeatCellProps>;
}

/** The layout of everybody on the stage. */
export function Places({ entries, hasSeats, isHostAbove, topic, Cell }: PlacesProps) {
  // Without entries `host` is undefined, and no cell is drawn for it.
  const [host, ...guests] = entries;
  const seats = hasSeats ? guests : [];
  // The numbers do not depend on the form. With the host above, the first guest has index 0 and
  // place 0 + 2; with the host among them, index 1 and place 1 + 1. If the host is above and there
  // are no seats, this list is empty and the topic is not drawn either.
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
