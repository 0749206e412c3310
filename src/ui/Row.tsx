import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';

export interface RowProps {
  /** Use `link` for a row that contains buttons: browsers don't allow a button within a button. */
  role?: 'button' | 'link';
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The base of rows in lists and sheets. With `onPress` it is a button. */
export function Row({ role = 'button', disabled, onPress, style, children }: RowProps) {
  if (!onPress) return <View style={[styles.row, style]}>{children}</View>;
  return (
    <Pressable
      role={role}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
    >
      {children}
    </Pressable>
  );
}

const { surface, space } = getTheme();
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  pressed: { backgroundColor: surface.fill },
});
