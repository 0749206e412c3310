import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable } from '@/platform/pressable';

interface ToggleProps {
  role: 'switch' | 'checkbox' | 'radio';
  label: string;
  /** A further text for screen readers, which has this id in the content. */
  detail?: { id: string; text: string };
  checked: boolean;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A switch or checkbox of any design. */
export function Toggle({
  role,
  label,
  detail,
  checked,
  disabled,
  onPress,
  style,
  children,
}: ToggleProps) {
  // Browsers let the space bar press only buttons.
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
      accessibilityHint={detail?.text}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={style}
      {...spaceBar}
      {...(detail && ({ 'aria-describedby': detail.id } as object))}
    >
      {children}
    </Pressable>
  );
}
