/*
 * Shows progress as a thin line that grows to the share of steps reached, and tells screen readers
 * the same as numbers. A change of `step` or `steps` starts a new animation on the one animated
 * value.
 */
import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';

const GROWING_MS = 500;

interface OnboardingProgressBarProps {
  /** Counted from 1. */
  step: number;
  /**
   * Must be above zero, since the share is `step / steps`.
   */
  steps: number;
}

/** How far the member has come. */
export function OnboardingProgressBar({ step, steps }: OnboardingProgressBarProps) {
  // Kept in a ref so that it survives renders. It begins at 0, so the bar grows from empty when it
  // first appears.
  const filled = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    // Step 3 of 10 runs to 0.3, which becomes a width of 30%. The native driver cannot animate
    // width, hence false.
    const growth = Animated.timing(filled, {
      toValue: step / steps,
      duration: GROWING_MS,
      useNativeDriver: false,
    });
    growth.start();
    // Halts a growth still under way; the next one sets out from the width reached, without a
    // jump.
    return () => growth.stop();
  }, [filled, step, steps]);

  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View
      {...readAsOne}
      role="progressbar"
      aria-label={Strings.register}
      aria-valuenow={step}
      aria-valuemin={1}
      aria-valuemax={steps}
      aria-valuetext={Strings.formatString(Strings.stepOf, step, steps)}
      style={styles.track}
    >
      <Animated.View style={[styles.filled, { width }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 2, backgroundColor: 'rgba(255,255,255,0.3)' },
  filled: { height: 2, backgroundColor: getTheme().olBlue },
});
