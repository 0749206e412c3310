import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { isField } from '../focus/isField';

/** Nobody tells a page of the keyboard, but it makes the window much lower than it was when the writing began. */
const LOW = 0.75;
let before = innerHeight;
addEventListener('focusin', ({ target, relatedTarget }) => {
  // From one field to the next the keyboard stays.
  if (isField(target) && !isField(relatedTarget)) before = innerHeight;
});

const isShown = (height: number) => height < before * LOW && isField(document.activeElement);

export const useKeyboardShown = (): boolean => isShown(useWindowDimensions().height);

export function putKeyboardAway(): void {
  const field = document.activeElement;
  if (isShown(innerHeight) && isField(field)) field.blur();
}

/** A page ends above the keyboard by itself. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.room, style]} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
