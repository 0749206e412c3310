/*
 * Wraps its children in a padded, rounded surface that takes its look from the theme.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';

interface CardProps {
  children: ReactNode;
  /**
   * Applied after the card's own style, so it can replace the padding or the background.
   */
  style?: StyleProp<ViewStyle>;
}

/** Groups related content. */
export const Card = ({ children, style }: CardProps) => (
  <View style={[styles.card, style]}>{children}</View>
);

const { surface, space, radius } = getTheme();
const styles = StyleSheet.create({
  card: { padding: space.l, borderRadius: radius.xl, backgroundColor: surface.raised },
});
