/*
 * Draws the layout that Stage uses from the host's user alone. Its cell takes StillFace instead of
 * SeatFace, whose ring and emoji read the joined room, so nothing here calls `useRoom`.
 */
import { StyleSheet, Text, View } from 'react-native';
import { sameId } from '@/core/sameId';
import type { User } from '@/models/User';
import { textStyles } from '@/ui/textStyles';
import { isLow } from '../state/lowScreen';
import { CELL, LARGE, type MicSeatCellProps, SEAT } from './components/MicSeatCell';
import { Places } from './components/Places';
import { StillFace } from './components/SeatFace';
import { ownerOf, seatPlaces } from './seating';

/** The stage before the room is joined, with the host already in place. */
export const StagePreview = ({ host }: { host: User }) => (
  <Places
    entries={seatPlaces(ownerOf(host), (id) => sameId(id, host.id))}
    hasSeats
    isHostAbove={!isLow}
    Cell={StillSeat}
  />
);

/**
 * A free place has a username too, such as "Mic 4", but here it gets a space, which keeps the
 * caption's line and so the height of the cell.
 */
const StillSeat = ({ entry, isLarge }: MicSeatCellProps) => (
  <View style={styles.cell}>
    <StillFace entry={entry} size={isLarge ? LARGE : SEAT} />
    <Text numberOfLines={1} style={textStyles.caption}>
      {entry.id === undefined ? ' ' : entry.username}
    </Text>
  </View>
);

const styles = StyleSheet.create({ cell: { width: CELL, alignItems: 'center' } });
