import { useEffect, useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { readAsOne } from '@/platform/spoken';

const GROWING_MS = 500;

/** How far the member has come, from 0 to 1. */
export function OnboardingProgressBar({ levelProgress }: { levelProgress: number }) {
  const filled = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    const growth = Animated.timing(filled, {
      toValue: levelProgress,
      duration: GROWING_MS,
      useNativeDriver: false,
    });
    growth.start();
    return () => growth.stop();
  }, [filled, levelProgress]);

  const width = filled.interpolate({ inputRange: [0, 1], outputRange: ['0%', '100%'] });
  return (
    <View
      {...readAsOne}
      role="progressbar"
      aria-label={Strings.settingPersonalInfo}
      aria-valuenow={Math.round(levelProgress * 100)}
      aria-valuemin={0}
      aria-valuemax={100}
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
