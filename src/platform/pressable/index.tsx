import { type RefAttributes, useLayoutEffect, useRef } from 'react';
import {
  type GestureResponderEvent,
  type PressableProps,
  Pressable as UnguardedPressable,
  type View,
} from 'react-native';
import { isAndroid, isIOS } from '../os';
import { runningTime } from '../runningTime';
import { meaningOf, PAUSE_MS, REACH } from './rule';

/** A button for as long as it means the same. */
interface Button {
  cameAt: number;
}

interface Press {
  x: number;
  y: number;
  button: Button;
  view: { textContent?: string | null };
  meaning?: string;
  /** When the button went from its place, as far as is known. */
  goneAt: number;
}

let latest: Press | undefined;

let pressed: View | undefined;
/** Screen readers go back there from what it has opened. */
export const lastPressed = () => pressed;

interface ButtonProps extends PressableProps, RefAttributes<View> {
  'aria-pressed'?: boolean;
}

/** What phones have no word for, or would say wrongly, in those that fit. */
function inTheirWords({ role, disabled, ...props }: ButtonProps): PressableProps {
  const { 'aria-pressed': isOn, 'aria-label': label } = props;
  return {
    // Without a label Android would say nothing but that it is busy, also when it no longer is.
    ...(isAndroid && !label && { 'aria-busy': undefined }),
    // What is no control now is not one that is switched off, but only read.
    ...(disabled && (!role || role === 'img') && { disabled: false, ...noPress }),
    // An iPhone would not say that a tab can be pressed.
    ...(isIOS && role === 'tab' && { role: 'button' }),
    // No button stays pressed, but one can be on or off.
    ...(isOn !== undefined && {
      role: undefined,
      accessibilityRole: 'togglebutton',
      'aria-checked': isOn,
    }),
  };
}
const noPress = { onPress: undefined, onPressIn: undefined, onPressOut: undefined };

/** All that can be pressed. See `rule` for the press that doesn't count. */
export function Pressable({ onPress, ...props }: ButtonProps) {
  const self = useRef<Button>({ cameAt: 0 });
  const label = props['aria-label'] ?? props.accessibilityLabel;

  function comeUp() {
    if (latest?.button === self.current) latest.goneAt = runningTime();
    self.current = { cameAt: runningTime() };
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useLayoutEffect(() => {
    comeUp();
    return comeUp;
  }, []);
  useLayoutEffect(() => {
    const isPressed = latest?.button === self.current;
    if (isPressed && latest?.meaning !== meaningOf(label ?? latest?.view.textContent)) comeUp();
  });

  function press(event: GestureResponderEvent) {
    pressed = event.currentTarget as unknown as View;
    const { pageX: x, pageY: y } = event.nativeEvent;
    if (x !== undefined) {
      const button = self.current;
      if (latest && latest.button !== button && Math.hypot(x - latest.x, y - latest.y) < REACH) {
        const since = Math.max(latest.goneAt, button.cameAt);
        if (runningTime() - since < PAUSE_MS) return;
      }
      const view: Press['view'] = event.currentTarget;
      const meaning = meaningOf(label ?? view.textContent);
      latest = { x, y, button, view, meaning, goneAt: runningTime() };
    }
    onPress?.(event);
  }
  return <UnguardedPressable {...props} onPress={onPress && press} {...inTheirWords(props)} />;
}
