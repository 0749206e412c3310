/*
 * Supplies the building blocks for custom dialog content: a centred column, a centred paragraph
 * and a line with a price in cans. They hold no state and take their spacing and text styles from
 * the theme.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getTheme } from '@/core/Theme';
import { CansLabel } from '../../CansLabel';
import { textStyles } from '../../textStyles';

/** Contains custom content in place of a message. */
export const Content = ({
  children,
  style,
}: {
  children: ReactNode;
  /**
   * Applied last, so it can override the padding and the gap, as CallerCard does.
   */
  style?: StyleProp<ViewStyle>;
}) => <View style={[styles.content, style]}>{children}</View>;

export const Words = ({
  children,
  style,
}: {
  children: ReactNode;
  /**
   * Can change the body style but not the alignment, because `centred` comes after it.
   */
  style?: StyleProp<TextStyle>;
}) => <Text style={[textStyles.body, style, styles.centred]}>{children}</Text>;

/** The violet of prices, light enough for a dialog. */
const PRICE_COLOR = 'rgb(172, 130, 238)';

/**
 * The amount goes to CansLabel as it is; only size, colour and position are fixed here.
 */
export const PriceLine = ({ cans }: { cans: number }) => (
  <CansLabel cans={cans} size={22} color={PRICE_COLOR} style={styles.price} />
);

const { space } = getTheme();
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: space.m, padding: space.xl, paddingTop: space.s },
  centred: { textAlign: 'center' },
  price: { justifyContent: 'center' },
});
