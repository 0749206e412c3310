/*
 * Animates the height of a row between 0 and the given height, and clips its children meanwhile.
 * The height starts at 0, so a row that mounts open also grows into place.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { movementWanted } from '@/platform/movement';

interface OpeningRowProps {
  height: number;
  isOpen: boolean;
  children: ReactNode;
}

export const OPENING_MS = getTheme().motion.quick;

/** A row that makes room for itself, and gives it back. */
export function OpeningRow({ height, isOpen, children }: OpeningRowProps) {
  const room = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const movement = Animated.timing(room, {
      toValue: isOpen ? height : 0,
      duration: movementWanted() ? OPENING_MS : 0,
      useNativeDriver: false,
    });
    movement.start();
    // A change midway stops the old movement, and the next one goes on from the height reached.
    return () => movement.stop();
  }, [room, height, isOpen]);
  return <Animated.View style={[styles.row, { height: room }]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ row: { overflow: 'hidden', pointerEvents: 'box-none' } });
