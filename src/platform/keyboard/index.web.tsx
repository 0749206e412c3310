import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { isField } from '../focus/isField';

/** Browsers don't report the keyboard, but it makes the window much lower than it was before. */
const LOW = 0.75;
let before = innerHeight;
addEventListener('focusin', ({ target, relatedTarget }) => {
  // Between two fields the keyboard stays open.
  if (isField(target) && !isField(relatedTarget)) before = innerHeight;
});

const isShown = (height: number) => height < before * LOW && isField(document.activeElement);

export const useKeyboardShown = (): boolean => isShown(useWindowDimensions().height);

export function putKeyboardAway(): void {
  const field = document.activeElement;
  if (isShown(innerHeight) && isField(field)) field.blur();
}

/** A page already ends above the keyboard. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.room, style]} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
