import type { RefObject } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/**
 * Keeps the visible part in its place when something is added above it. The result belongs to the view's properties.
 */
export type HoldPlace = (
  view: RefObject<ScrollView | null>,
  content: unknown,
  isHeld: boolean,
) => ScrollViewProps;
