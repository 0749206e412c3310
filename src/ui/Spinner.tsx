import { useEffect, useRef } from 'react';
import { Animated, type ColorValue, Easing, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';

const BARS = [0.35, 0.7, 1, 0.55] as const;
const BEAT_MS = 900;

interface SpinnerProps {
  size?: number;
  color?: ColorValue;
  /** What a screen reader says; without it the control around the spinner speaks. */
  label?: string;
}

/** Something is on its way: a voice that swells and fades. */
export function Spinner({ size = 24, color = getTheme().text.strong, label }: SpinnerProps) {
  const beat = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(beat, {
        toValue: 1,
        duration: BEAT_MS,
        easing: Easing.linear,
        useNativeDriver: true,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [beat]);

  return (
    <View
      role={label ? 'progressbar' : undefined}
      aria-label={label}
      style={[styles.bars, { width: size, height: size, gap: size / 12 }]}
    >
      {BARS.map((height, place) => (
        <Animated.View
          key={height}
          style={[
            styles.bar,
            { backgroundColor: color, height: size * 0.9 },
            { transform: [{ scaleY: swell(beat, place / BARS.length) }] },
          ]}
        />
      ))}
    </View>
  );
}

/** Each bar follows the one before it. */
function swell(beat: Animated.Value, delay: number) {
  const steps = Array.from({ length: 13 }, (_, step) => step / 12);
  return beat.interpolate({
    inputRange: steps,
    outputRange: steps.map((step) => 0.6 + 0.4 * Math.sin(2 * Math.PI * (step - delay))),
  });
}

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bar: { flex: 1, maxWidth: 4, borderRadius: 2 },
});
