/*
 * Draws a box with a thin gradient border and up to four pictures hanging over its corners. The
 * border is the gradient showing through one point of padding around the inner box. The corners
 * are siblings of the gradient, not its children, and come after it so that they are drawn on top.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Decoration } from '@/core/decorations/LiveReward';
import { getTheme } from '@/core/Theme';
import { decorationPicture } from './images';

interface BorderedBoxProps {
  border: Pick<Partial<Decoration>, 'color' | 'corner_images'>;
  /** For the box within the border. */
  style?: StyleProp<ViewStyle>;
  /** For the whole. */
  frameStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The box of a message in a live room: a border with a gradient, and pictures at its corners. */
export function BorderedBox({ border, style, frameStyle, children }: BorderedBoxProps) {
  // Accepts one colour, a list or nothing. 'red' gives red to red, `['red', 'blue']` runs from red
  // to blue, and without a colour both ends are `SHADE`. Colours after the second are ignored.
  const [first = SHADE, last = first] = [border.color ?? SHADE].flat();
  const { top_left, top_right, bottom_left, bottom_right } = border.corner_images ?? {};
  return (
    // On an iPhone a gradient cuts off everything outside it.
    <View style={frameStyle}>
      <LinearGradient
        colors={[first, last]}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={styles.border}
      >
        <View style={[styles.box, style]}>{children}</View>
      </LinearGradient>
      <Corner url={top_left} style={[styles.top, styles.start]} />
      <Corner url={top_right} style={[styles.top, styles.end]} />
      <Corner url={bottom_left} style={[styles.bottom, styles.start]} />
      <Corner url={bottom_right} style={[styles.bottom, styles.end]} />
    </View>
  );
}

const Corner = ({ url, style }: { url?: string; style: StyleProp<ViewStyle> }) =>
  url ? (
    <View style={[styles.corner, style]}>
      <Image source={decorationPicture(url)} aria-hidden style={styles.picture} />
    </View>
  ) : null;

const SHADE = 'rgba(0,0,0,0.6)';
/**
 * A corner picture of 16 points stands 7 outside the box and covers 9 of it.
 */
const OVER = -7;
const { radius } = getTheme();
/**
 * The inner radius is one less than the outer, matching the padding, so the border keeps its width
 * around the corners.
 */
const styles = StyleSheet.create({
  border: { padding: 1, borderRadius: radius.s },
  box: { borderRadius: radius.s - 1, backgroundColor: '#222128' },
  corner: { position: 'absolute', width: 16, height: 16 },
  picture: { width: 16, height: 16 },
  top: { top: OVER },
  bottom: { bottom: OVER },
  start: { start: OVER },
  end: { end: OVER },
});
