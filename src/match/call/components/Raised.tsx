/*
 * Slides its children up from below the screen and keeps them mounted until the way down has
 * finished.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { hh } from '@/core/Theme';

const MS = 150;

/** A page that comes up over the call, and goes down again. */
export function Raised({ isUp, children }: { isUp: boolean; children: ReactNode }) {
  const [isThere, setThere] = useState(isUp);
  const y = useRef(new Animated.Value(hh)).current;
  // Set during render, so the children are there before the effect starts moving them.
  if (isUp && !isThere) setThere(true);
  useEffect(() => {
    const movement = Animated.timing(y, {
      toValue: isUp ? 0 : hh,
      duration: MS,
      useNativeDriver: true,
    });
    // A movement stopped by a reversal reports finished as false and must not unmount a page that
    // is rising again.
    movement.start(({ finished }) => finished && setThere(isUp));
    return () => movement.stop();
  }, [y, isUp]);
  if (!isThere) return null;
  return (
    <Animated.View style={[StyleSheet.absoluteFill, { transform: [{ translateY: y }] }]}>
      {children}
    </Animated.View>
  );
}
