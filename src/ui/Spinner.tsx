/*
 * Draws four bars of different heights that stretch and shrink in turn. Each runs in its own loop,
 * shifted by a quarter from its neighbour, and everything scales with `size`.
 */
import { type ColorValue, StyleSheet, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Loop } from '@/platform/loop';
import { readAsOne } from '@/platform/spoken';

/**
 * Full heights as shares of the size. They also serve as keys, so no two may be equal.
 */
const BARS = [0.45, 0.75, 1, 0.6] as const;
/**
 * Dividing by a bar's height makes all shrink to the same length: at size 24 the bar of 0.75 is 18
 * points high and scales to 0.4, which is 7.2 points, or 0.3 of the size.
 */
const LOWEST = 0.3;

interface SpinnerProps {
  size?: number;
  color?: ColorValue;
  /** The name for screen readers, unless the control around it has one. */
  label?: string;
}

/** The sign of loading: a voice that swells and fades. */
export const Spinner = ({ size = 24, color = getTheme().text.strong, label }: SpinnerProps) => (
  <View
    {...readAsOne}
    role={label ? 'progressbar' : undefined}
    aria-label={label}
    style={[styles.bars, { width: size, height: size, gap: size / 12 }]}
  >
    {BARS.map((height, place) => (
      <Loop
        key={height}
        from={{ scaleY: LOWEST / height }}
        to={{ scaleY: 1 }}
        ms={450}
        swings
        phase={place / BARS.length}
        style={[styles.bar, { height: size * height, backgroundColor: color }]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  bars: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  bar: { flex: 1, maxWidth: 4, borderRadius: 2 },
});
