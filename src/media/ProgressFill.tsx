import { useEffect, useRef } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';

const STEP_MS = 500;

/** Fills its parent view with the progress of a voice, smoothly between two positions. */
export function ProgressFill({ progress }: { progress: number }) {
  const filled = useRef(new Animated.Value(progress)).current;
  useEffect(() => {
    const flow = Animated.timing(filled, {
      toValue: progress,
      duration: progress > 0 ? STEP_MS : 0,
      easing: Easing.linear,
      useNativeDriver: false,
    });
    flow.start();
    return () => flow.stop();
  }, [filled, progress]);
  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View aria-hidden style={styles.line}>
      <Animated.View style={[styles.fill, { width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  // In a row the fill starts where reading begins.
  line: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  fill: { backgroundColor: 'rgb(17, 89, 168)' },
});
