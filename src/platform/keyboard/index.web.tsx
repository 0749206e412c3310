import { StyleSheet, useWindowDimensions, View, type ViewProps } from 'react-native';
import { windowSize } from '../window';

const before = windowSize().height;
/** Nobody tells a page of the keyboard, but the window is much lower with it than when the app began. */
const LOW = 0.75;

export const useKeyboardShown = (): boolean => useWindowDimensions().height < before * LOW;

/** A page ends above the keyboard by itself. */
export const AboveKeyboard = ({ style, ...props }: ViewProps) => (
  <View {...props} style={[styles.room, style]} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
