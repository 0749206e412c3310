/*
 * Draws a horizontal progress bar, with optional captions under its ends and optional content laid
 * over it. The gradient and an empty view stand in one row, and their flex values, `share` and `1
 * - share`, divide the track between them. The same share, times 100 and rounded, is the value
 * given to screen readers.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getTheme } from '@/core/Theme';
import type { GradientColors } from '@/ui/LinearGradientButton';
import { textStyles } from '@/ui/textStyles';

/**
 * The share is used unclamped, so the caller keeps it in range: 0.25 gives flex 0.25 against 0.75
 * and an announced value of 25.
 */
interface LevelBarProps {
  /** From 0 to 1. */
  share: number;
  colors: GradientColors;
  height?: number;
  /** The texts below its two ends. */
  start?: string;
  /**
   * With neither text the row under the bar is left out; with one alone the other side stays
   * empty.
   */
  end?: string;
  /** What a screen reader says in place of the ends. */
  label?: string;
  /** Drawn on the bar. */
  children?: ReactNode;
}

/** How far it is to the next level. */
export const LevelBar = ({
  share,
  colors,
  height = 8,
  start,
  end,
  label,
  children,
}: LevelBarProps) => (
  <View style={styles.bar}>
    <View
      accessible
      role="progressbar"
      aria-label={label ?? [start, end].filter(Boolean).join(' – ')}
      aria-valuenow={Math.round(share * 100)}
      aria-valuemin={0}
      aria-valuemax={100}
      style={[styles.track, { height }]}
    >
      <LinearGradient
        colors={colors}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={[styles.filled, { flex: share }]}
      />
      <View style={{ flex: 1 - share }} />
      {children && <View style={styles.above}>{children}</View>}
    </View>
    {(start || end) && (
      <View style={styles.ends}>
        <Text style={textStyles.caption}>{start}</Text>
        <Text style={textStyles.caption}>{end}</Text>
      </View>
    )}
  </View>
);

const { surface, radius, space } = getTheme();
/**
 * `overflow` cuts the fill off at the round ends of the track. `above` is positioned absolutely,
 * so children take no part in the flex division that shows the share.
 */
const styles = StyleSheet.create({
  bar: { gap: space.xs, alignSelf: 'stretch' },
  track: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radius.round,
    backgroundColor: surface.fill,
  },
  filled: { borderRadius: radius.round },
  above: {
    ...StyleSheet.absoluteFill,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
  },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
});
