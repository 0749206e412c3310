/*
 * Draws a bubble that swells and shrinks for as long as it is mounted. One animated value runs
 * from 0 to 1 again and again, and an interpolation turns each run into a rise and a fall of the
 * scale. The card and its triangle lie in the same animated view, so they pulse as one.
 */
import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { isIOS } from '@/platform/os';
import { textStyles } from '../textStyles';

const PULSE_MS = 1000;

interface TabTooltipProps {
  text: string;
  width: number;
  /** How far the bubble stands from the edge at which the lines begin. */
  iconLength: number;
  /**
   * With 'flex-start' the triangle stands `iconLength` + 4 in from the bubble's start: 20 gives 24
   * points.
   */
  alignTriangle?: 'center' | 'flex-start';
}

/** A bubble above the tab bar that points at what is new there. */
export function TabTooltip({ text, width, iconLength, alignTriangle = 'center' }: TabTooltipProps) {
  const pulse = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(pulse, {
        toValue: 1,
        duration: PULSE_MS,
        easing: Easing.inOut(Easing.quad),
        useNativeDriver: true,
      }),
    );
    loop.start();
    // Ends the endless loop when the bubble goes; nothing else stops it.
    return () => loop.stop();
  }, [pulse]);
  // Both ends give 1, so the jump from 1 back to 0 between two runs can't be seen. The scale is
  // greatest, 1.04, halfway through a run, after 500 ms.
  const scale = pulse.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.04, 1] });

  return (
    <Animated.View
      role="status"
      style={[styles.tooltip, { width, start: iconLength, transform: [{ scale }] }]}
    >
      <View style={styles.card}>
        <Text style={[textStyles.small, styles.text]}>{text}</Text>
      </View>
      <View
        style={[
          styles.triangle,
          { alignSelf: alignTriangle },
          alignTriangle === 'flex-start' && { marginStart: iconLength + 4 },
        ]}
      />
    </Animated.View>
  );
}

const { tabBar, radius, space, surface } = getTheme();
const styles = StyleSheet.create({
  tooltip: {
    position: 'absolute',
    bottom: isIOS ? 52 + tabBar.background.paddingBottom : 64,
    pointerEvents: 'none',
  },
  card: {
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderRadius: radius.s,
    backgroundColor: 'white',
  },
  text: { color: surface.ground, fontWeight: '600', textAlign: 'center' },
  triangle: {
    width: 0,
    height: 0,
    borderStartWidth: 9,
    borderEndWidth: 9,
    borderTopWidth: 9,
    borderStartColor: 'transparent',
    borderEndColor: 'transparent',
    borderTopColor: 'white',
  },
});
