import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';

interface PressableCardProps {
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * Something that a member has written, to be pressed as a whole. What can be pressed inside has names of its own; with
 * them a keyboard reaches everything.
 */
export const PressableCard = ({ onPress, style, children }: PressableCardProps) => (
  <Pressable
    accessible={false}
    tabIndex={-1}
    onPress={onPress}
    style={({ pressed }) => [pressed && onPress && styles.pressed, style]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({ pressed: { opacity: 0.8 } });
