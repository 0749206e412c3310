import { AccessibilityInfo, type View } from 'react-native';
import { firstWords } from './firstWords';

/** Lets a screen reader go on at the view, which has taken the place of another. */
export const readFrom = (view: View): void =>
  AccessibilityInfo.sendAccessibilityEvent(firstWords(view), 'focus');
