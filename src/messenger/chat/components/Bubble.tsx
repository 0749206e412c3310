/*
 * Draws the coloured box around an entry. An undefined `color` falls back to `OWN` or `THEIRS`,
 * chosen by `isOwn`.
 */
import type { ReactNode } from 'react';
import { type ColorValue, View } from 'react-native';
import { bubbleStyles, OWN, THEIRS } from './bubbleStyles';

interface BubbleProps {
  isOwn: boolean;
  color?: ColorValue;
  children: ReactNode;
}

export const Bubble = ({ isOwn, color = isOwn ? OWN : THEIRS, children }: BubbleProps) => (
  <View style={[bubbleStyles.bubble, { backgroundColor: color }]}>{children}</View>
);
