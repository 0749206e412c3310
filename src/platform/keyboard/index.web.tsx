import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { isField } from '../focus/isField';

/** Nobody tells a page of the keyboard, but it makes the window much lower than it was when the writing began. */
const LOW = 0.75;
let before = innerHeight;
addEventListener('focusin', ({ target, relatedTarget }) => {
  // From one field to the next the keyboard stays.
  if (isField(target) && !isField(relatedTarget)) before = innerHeight;
});

export const useKeyboardShown = (): boolean =>
  useWindowDimensions().height < before * LOW && isField(document.activeElement);

/** A page ends above the keyboard by itself. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.room, style]} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
