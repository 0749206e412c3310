/*
 * Draws a pressable block with a gradient background and, if wanted, a gradient ring. The ring is
 * no real border: an outer gradient has padding as wide as the ring, and the button covers the
 * rest. With `selected` the button is a radio option, without it a plain button.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import type { GradientColors } from './LinearGradientButton';
import { Tappable } from './Tappable';
import { Toggle } from './Toggle';

const direction = (isHorizontal: boolean) => ({
  start: { x: 0, y: 0 },
  end: isHorizontal ? { x: 1, y: 0 } : { x: 0, y: 1 },
});

interface GradientBorderButtonProps {
  /**
   * A plain object rather than a list of styles, because the radius is read from it.
   */
  style: ViewStyle & { borderRadius?: number };
  innerStyle?: StyleProp<ViewStyle>;
  /** Without a border the whole block can be pressed. */
  borderWidth?: number;
  borderColors: GradientColors;
  backgroundColors: GradientColors;
  borderGradientHorizontal?: boolean;
  backgroundGradientHorizontal?: boolean;
  onPress?: () => void;
  /** For options: whether it is chosen. */
  selected?: boolean;
  label?: string;
  children?: ReactNode;
}

/** A block with a coloured border, which marks the chosen one of several options. */
export function GradientBorderButton({
  style,
  innerStyle,
  borderWidth = 2,
  borderColors,
  backgroundColors,
  borderGradientHorizontal = false,
  backgroundGradientHorizontal = false,
  onPress,
  selected,
  label,
  children,
}: GradientBorderButtonProps) {
  const hasRing = borderWidth > 0;
  // The inner corners follow the outer ones: a radius of 16 with a border of 2 gives 14. A border
  // wider than the radius gives 0, not a negative value.
  const borderRadius = Math.max(0, (style.borderRadius ?? 0) - borderWidth);
  // The caller's style belongs to the outermost element: the ring if there is one, otherwise the
  // button itself.
  const place = hasRing ? [styles.inside, { borderRadius }] : style;
  const content = (
    <LinearGradient
      colors={backgroundColors}
      {...direction(backgroundGradientHorizontal)}
      style={[styles.inside, { borderRadius }, innerStyle]}
    >
      {children}
    </LinearGradient>
  );
  const button =
    selected === undefined ? (
      <Tappable aria-label={label} onPress={onPress} style={place}>
        {content}
      </Tappable>
    ) : (
      <Toggle
        role="radio"
        label={label ?? ''}
        checked={selected}
        onPress={() => onPress?.()}
        style={place}
      >
        {content}
      </Toggle>
    );
  if (!hasRing) return button;
  return (
    <LinearGradient
      colors={borderColors}
      {...direction(borderGradientHorizontal)}
      style={[style, { padding: borderWidth }]}
    >
      {button}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({ inside: { flexGrow: 1 } });
