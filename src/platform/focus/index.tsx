import { requireNativeView } from 'expo';
import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { leadBack } from '../backKey/escapeGesture';
import { isAndroid } from '../os';
import { lastPressed } from '../pressable';
import { readFrom } from '../readFrom';
import type { ModalViewProps } from './ModalViewProps';

/** Android's part, in `modules/foreground`: hides everything beside its parent view. */
const Foreground = isAndroid ? requireNativeView('Foreground') : undefined;

/** By then it is open with its text. */
const STANDS_MS = 400;

/**
 * Keeps screen readers from everything beside it while it is open. They begin at its title, and return to the button
 * that opened it.
 */
export function ModalView({
  isScreen,
  children,
  // Phones would read these as additional text.
  'aria-label': _label,
  'aria-labelledby': _title,
  ...props
}: ModalViewProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const opener = lastPressed();
    const timer = setTimeout(() => view.current && readFrom(view.current), STANDS_MS);
    return () => {
      clearTimeout(timer);
      // Read as a whole: the text inside can't get the focus.
      if (opener && Object(opener).isConnected)
        AccessibilityInfo.sendAccessibilityEvent(opener, 'focus');
    };
  }, []);
  return (
    <View
      ref={view}
      collapsable={false}
      accessibilityViewIsModal
      onAccessibilityEscape={leadBack}
      {...props}
    >
      {!isScreen && Foreground && <Foreground style={styles.mark} />}
      {children}
    </View>
  );
}

/** Phones don't lose the focus with a closed element. */
export const useKeysGivenBack = (_view: RefObject<View | null>): void => {};

/** For a list of many equal items: in browsers the arrow keys move within it, and the Tab key skips it. */
export const oneStop: object = {};

/** For a bar with a field and its buttons: `onLeft` runs when the keyboard closes. */
export const keyboardIn = (onLeft: () => void): object => ({ onBlur: onLeft });

const styles = StyleSheet.create({ mark: { position: 'absolute' } });
