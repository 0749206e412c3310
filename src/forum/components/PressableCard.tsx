import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';

interface PressableCardProps {
  onPress?: () => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A post or a comment that can be pressed as a whole. The keyboard skips the card: the buttons inside lead to the same
 * places.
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
