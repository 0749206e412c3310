import type { ReactNode } from 'react';
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { getTheme } from '@/core/Theme';
import { textStyles } from '../textStyles';

interface SheetRowProps {
  text: string;
  leading?: ReactNode;
  trailing?: ReactNode;
  disabled?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** The rows of a sheet, from edge to edge. */
export const SheetRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

/** One thing to do. */
export function SheetRow({
  text,
  leading,
  trailing,
  disabled = false,
  onPress,
  style,
  textStyle,
}: SheetRowProps) {
  const content = (
    <>
      {leading}
      <Text style={[textStyles.strong, styles.text, textStyle, disabled && styles.disabled]}>
        {text}
      </Text>
      {trailing}
    </>
  );
  if (!onPress) return <View style={[styles.row, style]}>{content}</View>;
  return (
    <Pressable
      role="button"
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
    >
      {content}
    </Pressable>
  );
}

const { surface, space, text: colours } = getTheme();
const styles = StyleSheet.create({
  // The sheet keeps its content from the edges.
  rows: { marginHorizontal: -space.l },
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  text: { flexShrink: 1 },
  pressed: { backgroundColor: surface.fill },
  disabled: { color: colours.faint },
});
