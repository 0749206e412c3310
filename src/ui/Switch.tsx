/*
 * Shows an on-off switch whose state belongs to the owner. A press only asks for the opposite
 * value; the thumb moves once the new `value` comes back as a prop. One animated number from 0 to
 * 1 then drives both the thumb's position and the opacity of the blue layer, so they can't drift
 * apart.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { movementWanted } from '@/platform/movement';
import { Toggle } from './Toggle';

interface SwitchProps {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
}

export function Switch({ label, value, onValueChange, disabled }: SwitchProps) {
  // Starts at the current value, so a switch that is on doesn't slide when it first appears.
  const place = useRef(new Animated.Value(Number(value))).current;
  useEffect(() => {
    // The native driver can't animate layout, only properties such as opacity and transforms. That
    // is why the thumb is moved by `translateX`.
    Animated.timing(place, {
      toValue: Number(value),
      duration: movementWanted() ? motion.quick : 0,
      useNativeDriver: true,
    }).start();
  }, [place, value]);
  // The thumb travels 52 - 32 = 20 points: 4 of padding, 20 of way, 24 of thumb and 4 of padding
  // fill the track. A transform doesn't mirror by itself, so the sign turns from right to left.
  const way = (TRACK_WIDTH - TRACK_HEIGHT) * (isRightToLeft() ? -1 : 1);
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, way] });

  return (
    <Toggle
      role="switch"
      label={label}
      checked={value}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={[styles.touch, disabled && styles.disabled]}
    >
      <View style={styles.track}>
        <Animated.View style={[styles.on, { opacity: place }]} />
        <Animated.View style={[styles.thumb, { transform: [{ translateX }] }]} />
      </View>
    </Toggle>
  );
}

const TRACK_WIDTH = 52;
/**
 * The thumb is this less 8, twice the track's padding. Change the padding and the 8 together.
 */
const TRACK_HEIGHT = 32;
const { olBlue, surface, motion, touch, radius } = getTheme();
const styles = StyleSheet.create({
  touch: { minHeight: touch, justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  track: {
    width: TRACK_WIDTH,
    height: TRACK_HEIGHT,
    padding: 4,
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  on: { ...StyleSheet.absoluteFill, backgroundColor: olBlue },
  thumb: {
    width: TRACK_HEIGHT - 8,
    height: TRACK_HEIGHT - 8,
    borderRadius: radius.round,
    backgroundColor: 'white',
  },
});
