/*
 * Draws the button that the browser's opener configured and runs its handler. The handler gets one
 * value that is both a function closing the browser and a navigator, so it can close the page or
 * open another screen. `onPressed` then tells the browser, which decides whether the button stays.
 */
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { dismissModalDetect } from '@/core/navigation';
import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { Tappable } from '../Tappable';
import { textStyles } from '../textStyles';

/** Calling it closes the browser; it also has the functions of the browser's navigator. */
type OpenBrowser = Navigator & (() => void);

export interface BottomButton {
  /**
   * Has to be true for the button to appear.
   */
  show?: boolean;
  text?: string;
  onPress?: (browser: OpenBrowser) => void;
  disable?: boolean;
  /**
   * Comes last in the list of styles, so it wins over the usual and the disabled look.
   */
  style?: StyleProp<ViewStyle>;
  /** Whether it goes after its first press: true by default. */
  dismissAfterPress?: boolean;
}

interface BrowserBottomButtonProps {
  button: BottomButton;
  navigator: Navigator;
  onPressed: () => void;
}

/** The opener's button below the page. */
export function BrowserBottomButton({ button, navigator, onPressed }: BrowserBottomButtonProps) {
  const { text, disable = false, style, onPress } = button;
  function press() {
    // The navigator's own properties are copied onto a new function, so the navigator itself stays
    // unchanged.
    onPress?.(Object.assign(() => dismissModalDetect(navigator), navigator));
    // Doesn't wait for a promise from `onPress`, so the button can go while a request still runs.
    onPressed();
  }
  return (
    <Tappable
      aria-label={text}
      aria-disabled={disable}
      disabled={disable}
      onPress={press}
      style={[styles.button, disable && styles.disabled, style]}
    >
      <Text style={[textStyles.strong, styles.text]}>{text}</Text>
    </Tappable>
  );
}

const { solid, tabBar } = getTheme();
const styles = StyleSheet.create({
  button: {
    height: tabBar.background.height + 6,
    paddingBottom: tabBar.background.paddingBottom,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: solid.blue,
  },
  disabled: { opacity: 0.6 },
  text: { color: 'white', fontWeight: 'bold' },
});
