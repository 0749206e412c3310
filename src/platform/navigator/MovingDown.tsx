import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { TRANSITION_MS } from './navigator';

/** Moves all screens down to make room for a notice. Their lower edge stays, so that everything remains in reach. */
export function MovingDown({ by, children }: { by: number; children: ReactNode }) {
  const offset = useRef(new Animated.Value(0)).current;
  const last = useRef(by);
  useLayoutEffect(() => {
    if (last.current === by) return;
    offset.setValue(last.current - by);
    last.current = by;
    const move = Animated.timing(offset, {
      toValue: 0,
      duration: TRANSITION_MS,
      useNativeDriver: true,
    });
    move.start();
    return () => move.stop();
  }, [by, offset]);
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { top: by, transform: [{ translateY: offset }] }]}
    >
      {children}
    </Animated.View>
  );
}
