import { AccessibilityInfo, type View } from 'react-native';
import { firstWords } from './firstWords';

/** Moves a screen reader to a view that has replaced another one. */
export const readFrom = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(firstWords(view), 'focus');
