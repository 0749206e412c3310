/*
 * Supplies the common parts of the buttons in a navigation bar: a touch area of at least `touch`
 * points each way, and a text of one line. `BarButton` sets its children in a row and passes
 * `label` to screen readers, so that a button with just an icon has a name, too.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Tappable } from '../Tappable';

interface BarButtonProps {
  label: string;
  /** Coloured while something is chosen there. */
  isOn?: boolean;
  onPress?: () => void;
  children: ReactNode;
}

/** A button of a navigation bar. */
export const BarButton = ({ label, isOn, onPress, children }: BarButtonProps) => (
  <Tappable
    aria-label={label}
    aria-pressed={isOn}
    onPress={() => onPress?.()}
    style={styles.button}
  >
    {children}
  </Tappable>
);

interface BarTextProps {
  children: string;
  style?: StyleProp<TextStyle>;
}

/**
 * The caller's style comes last, so it overrides the white colour, the size and the margins.
 */
export const BarText = ({ children, style }: BarTextProps) => (
  <Text numberOfLines={1} style={[styles.text, style]}>
    {children}
  </Text>
);

const { space, touch, type } = getTheme();
const styles = StyleSheet.create({
  button: {
    minWidth: touch,
    minHeight: touch,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.xs,
    paddingHorizontal: space.s,
  },
  // Aligns texts with the page's edge.
  text: { marginHorizontal: space.s, color: 'white', fontSize: type.body, fontWeight: '600' },
});
