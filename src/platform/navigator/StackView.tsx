import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem } from 'react-native-screens';

interface StackScreenProps {
  id: number;
  presentation: 'push' | 'modal' | 'over';
  animated: boolean;
  /** Another screen lies over this one and hides it. */
  covered: boolean;
  /** A lightbox lies over this one: still seen, but out of reach for screen readers and keys. */
  blocked?: boolean;
  backGesture: boolean;
  /** The platform has taken the screen away by itself. */
  onGone: () => void;
  children: ReactNode;
}

const presentations = {
  push: 'push',
  modal: 'fullScreenModal',
  over: 'transparentModal',
} as const;

export const StackView = ({ children }: { children: ReactNode }) => (
  <ScreenStack style={StyleSheet.absoluteFill}>{children}</ScreenStack>
);

export const StackScreen = (props: StackScreenProps) => (
  <ScreenStackItem
    screenId={String(props.id)}
    style={StyleSheet.absoluteFill}
    activityState={2}
    stackPresentation={presentations[props.presentation]}
    stackAnimation={props.animated ? (props.presentation === 'over' ? 'fade' : 'default') : 'none'}
    gestureEnabled={props.backGesture}
    importantForAccessibility={props.blocked ? 'no-hide-descendants' : 'auto'}
    headerConfig={{ hidden: true }}
    onDismissed={props.onGone}
  >
    {props.children}
  </ScreenStackItem>
);
