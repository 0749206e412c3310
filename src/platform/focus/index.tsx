import { requireNativeView } from 'expo';
import { type RefObject, useEffect, useRef } from 'react';
import { AccessibilityInfo, StyleSheet, View } from 'react-native';
import { leadBack } from '../backKey/escapeGesture';
import { isAndroid } from '../os';
import { lastPressed } from '../pressable';
import { readFrom } from '../readFrom';
import type { ModalViewProps } from './ModalViewProps';

/** Android's side, in `modules/foreground`: hides what lies beside the view in which it stands. */
const Foreground = isAndroid ? requireNativeView('Foreground') : undefined;

/** By then it has come up, and its words are there. */
const STANDS_MS = 400;

/**
 * While it is there, screen readers reach nothing that stands beside it. They begin at its title, and go back to the button
 * that has opened it.
 */
export function ModalView({
  isScreen,
  children,
  // Phones would read them as one more text.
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
      // It is read in one: no reader could go on at the words in it.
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

/** On phones no keys are lost with what has had them. */
export const useKeysGivenBack = (_view: RefObject<View | null>): void => {};

/** For a list of many equal things: in a browser the arrows lead through it, and the Tab key past it. */
export const oneStop: object = {};

/** For a bar with a field and its buttons: `onLeft` runs when the keyboard has closed. */
export const keyboardIn = (onLeft: () => void): object => ({ onBlur: onLeft });

const styles = StyleSheet.create({ mark: { position: 'absolute' } });
