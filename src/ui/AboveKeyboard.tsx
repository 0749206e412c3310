import type { ReactNode } from 'react';
import { KeyboardAvoidingView } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BAR_HEIGHT } from '@/platform/navigator/NavBar';

/** All the room between a screen's navigation bar and the keyboard: what stands at its foot stays in view. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const { top } = useSafeAreaInsets();
  return (
    // It measures from its parent, which begins under the navigation bar.
    <KeyboardAvoidingView
      behavior="padding"
      keyboardVerticalOffset={top + BAR_HEIGHT}
      style={{ flex: 1 }}
    >
      {children}
    </KeyboardAvoidingView>
  );
}
