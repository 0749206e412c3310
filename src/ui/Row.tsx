import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTheme } from '@/core/Theme';
import { Pressable } from '@/platform/pressable';

export interface RowProps {
  /** A row with buttons of its own is a `link`: a browser puts no button into another one. */
  role?: 'button' | 'link';
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** The ground of a line in lists and sheets; a button where a press leads somewhere. */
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
