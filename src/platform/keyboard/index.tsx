import { createContext, use, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, type KeyboardMetrics, StyleSheet, View, type ViewProps } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { isIOS } from '../os';

type Shown = Pick<KeyboardMetrics, 'screenY'>;

/**
 * Tells where the keyboard begins, and nothing when it goes. An iPhone says so before it moves, and what is drawn then
 * moves along.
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

/** Whether the member writes with the keyboard on the screen. */
export function useKeyboardShown(): boolean {
  const [isShown, setShown] = useState(false);
  useKeyboard((shown) => setShown(shown !== undefined));
  return isShown;
}

/** Takes the keyboard from the screen. Whoever writes with real keys goes on writing. */
export const putKeyboardAway = (): void => Keyboard.dismiss();

const IsAbove = createContext(false);

/**
 * All the room that there is down to the keyboard, wherever on the screen it begins. Grounds of screens and dialogs stand
 * on it; within another one it only is a view.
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
      {/* The keyboard covers the phone's lower edge as well: nothing keeps clear of it any more. */}
      <SafeAreaInsetsContext value={insets && covered > 0 ? { ...insets, bottom: 0 } : insets}>
        <View ref={room} style={styles.room}>
          <View {...props} style={[styles.room, style, { marginBottom: covered }]} />
        </View>
      </SafeAreaInsetsContext>
    </IsAbove>
  );
}

const styles = StyleSheet.create({ room: { flex: 1 } });
