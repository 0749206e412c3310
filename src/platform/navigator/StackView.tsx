/*
 * Puts the navigator's screens into the native stack of react-native-screens, translating its own
 * words for presentation and animation. The covered prop isn't read here.
 */
import { StyleSheet } from 'react-native';
import { ScreenStack, ScreenStackItem } from 'react-native-screens';
import type { StackScreenProps, StackViewProps } from './StackScreenProps';

/**
 * A transparentModal keeps the screen below in sight, which a fullScreenModal doesn't.
 */
const presentations = {
  push: 'push',
  modal: 'fullScreenModal',
  over: 'transparentModal',
} as const;

export const StackView = ({ onSettled, children }: StackViewProps) => (
  <ScreenStack style={StyleSheet.absoluteFill} onFinishTransitioning={onSettled}>
    {children}
  </ScreenStack>
);

const animationOf = ({ animated, presentation }: StackScreenProps) => {
  // An animated 'over' screen fades even if it didn't ask for it; with animated = false it appears
  // at once.
  if (animated === 'fade' || (animated && presentation === 'over')) return 'fade';
  return animated ? 'default' : 'none';
};

export const StackScreen = (props: StackScreenProps) => (
  <ScreenStackItem
    screenId={String(props.id)}
    style={StyleSheet.absoluteFill}
    activityState={2}
    stackPresentation={presentations[props.presentation]}
    stackAnimation={animationOf(props)}
    gestureEnabled={props.backGesture}
    importantForAccessibility={props.blocked ? 'no-hide-descendants' : 'auto'}
    accessibilityElementsHidden={props.blocked}
    headerConfig={{ hidden: true }}
    onDismissed={props.onGone}
  >
    {props.children}
  </ScreenStackItem>
);
