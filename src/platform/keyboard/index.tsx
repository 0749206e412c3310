import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type KeyboardMetrics, StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isIOS } from '../os';

type Shown = Pick<KeyboardMetrics, 'screenY'>;

/**
 * Reports the top of the keyboard, or undefined when it closes. An iPhone does so in advance, so that the layout moves
 * along.
 */
function useKeyboard(follow: (shown?: Shown) => void): void {
  const tell = useEffectEvent(follow);
  useEffect(() => {
    const before = Keyboard.metrics();
    if (before) tell(before);
    const shown = Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      tell(event.endCoordinates);
    });
    const hidden = Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', (event) => {
      Keyboard.scheduleLayoutAnimation(event);
      tell();
    });
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, []);
}

/** Whether the keyboard is open. */
export function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false);
  useKeyboard((shown) => setShown(shown !== undefined));
  return isShown;
}

/** Closes the keyboard. With a hardware keyboard the member can go on writing. */
export const putKeyboardAway = (): void => Keyboard.dismiss();

const IsAbove = createContext(false);

/**
 * Fills the room down to the keyboard, wherever it begins on the screen. Screens and dialogs use it as their root;
 * nested ones are plain views.
 */
export function AboveKeyboard({ style, ...props }: ViewProps) {
  const isAbove = use(IsAbove);
  const insets = use(SafeAreaInsetsContext);
  const room = useRef<View>(null);
  const [covered, setCovered] = useState(0);
  useKeyboard((shown) => {
    if (!shown || isAbove) return setCovered(0);
    room.current?.measureInWindow((_x, y, _width, height) =>
      setCovered(Math.max(0, y + height - shown.screenY)),
    );
  });
  return (
    <IsAbove value>
      {/* The keyboard also covers the lower edge, so its inset is no longer needed. */}
      <SafeAreaInsetsContext value={insets && covered > 0 ? { ...insets, bottom: 0 } : insets}>
        <View ref={room} style={styles.room}>
          <View {...props} style={[styles.room, style, { marginBottom: covered }]} />
        </View>
      </SafeAreaInsetsContext>
    </IsAbove>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
