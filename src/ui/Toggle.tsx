import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type ViewStyle } from 'react-native';

interface ToggleProps {
  role: 'switch' | 'checkbox' | 'radio';
  label: string;
  checked: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A control that is on or off, in any form. */
export function Toggle({ role, label, checked, disabled, onPress, style, children }: ToggleProps) {
  // A browser lets the space bar press buttons only.
  const spaceBar = {
    onKeyDown(event: { key: string; preventDefault(): void }) {
      if (event.key !== ' ' || disabled) return;
      event.preventDefault();
      onPress();
    },
  };
  return (
    <Pressable
      role={role}
      aria-label={label}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={style}
      {...spaceBar}
    >
      {children}
    </Pressable>
  );
}
