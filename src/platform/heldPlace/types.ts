import type { RefObject } from 'react';
import type { ScrollView, ScrollViewProps } from 'react-native';

/**
 * While a place is held, what the member sees stays where it is when something is added above it. The answer belongs to
 * the view's properties.
 */
export type HoldPlace = (
  view: RefObject<ScrollView | null>,
  content: unknown,
  isHeld: boolean,
) => ScrollViewProps;
