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

/** A new text makes it another button. */
interface Button {
  cameAt: number;
}

interface Press {
  x: number;
  y: number;
  button: Button;
  view: { textContent?: string | null };
  meaning?: string;
  /** The time at which the button left its place, if known. */
  goneAt: number;
}

let latest: Press | undefined;

let pressed: View | undefined;
/** Screen readers return there when a sheet closes. */
export const lastPressed = () => pressed;

interface ButtonProps extends PressableProps, RefAttributes<View> {
  'aria-pressed'?: boolean;
}

/** Translates properties that phones lack or would read wrongly. */
function inTheirWords({ role, disabled, ...props }: ButtonProps): PressableProps {
  const { 'aria-pressed': isOn, 'aria-label': label } = props;
  return {
    // Without a label Android would read only "busy", even after it has ended.
    ...(isAndroid && !label && { 'aria-busy': undefined }),
    // A disabled control that is only text or a picture is read as such.
    ...(disabled && (!role || role === 'img') && { disabled: false, ...noPress }),
    // Otherwise an iPhone calls a tab not pressable.
    ...(isIOS && role === 'tab' && { role: 'button' }),
    // Phones only know buttons that are on or off.
    ...(isOn !== undefined && {
      role: undefined,
      accessibilityRole: 'togglebutton',
      'aria-checked': isOn,
    }),
  };
}
const noPress = { onPress: undefined, onPressIn: undefined, onPressOut: undefined };

/**
 * The base of all buttons. `rule` tells which presses are ignored: what comes up in the place of a pressed button takes none
 * for half a second. Where the next one says the same, as in a row of questions, it needs a `key` of its own.
 */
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
