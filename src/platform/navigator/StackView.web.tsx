import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { elementOf } from '../elementOf';
import { goOnAt, holdFocus } from '../focus/holdFocus';
import { isField } from '../focus/isField';
import { isRightToLeft } from '../lang';
import { movementWanted } from '../movement';
import { TRANSITION_MS } from './navigator';
import type { StackScreenProps, StackViewProps } from './StackScreenProps';

export const StackView = ({ children }: StackViewProps) => (
  <View style={StyleSheet.absoluteFill}>{children}</View>
);

export function StackScreen({
  presentation,
  animated,
  covered,
  blocked = false,
  children,
}: StackScreenProps) {
  const view = useRef<View>(null);

  useLayoutEffect(() => {
    const node = elementOf(view.current);
    const frames =
      animated && movementWanted()
        ? comingFrames(animated === 'fade' ? 'over' : presentation)
        : undefined;
    if (!frames) return;
    const easing = 'cubic-bezier(0.2, 0.8, 0.2, 1)';
    node.animate([frames, {}], { duration: TRANSITION_MS, easing });
    return () => {
      // The screen itself ends now, with its timers and sounds; a copy of it moves out. The copy also catches a second
      // press, which would otherwise reach the screen below.
      const ghost = node.cloneNode(true) as HTMLElement;
      ghost.ariaHidden = 'true';
      // They would restart.
      for (const part of ghost.querySelectorAll('iframe, audio, video')) part.remove();
      // A press on the copy must not move the focus.
      ghost.onmousedown = (event) => event.preventDefault();
      node.parentNode?.appendChild(ghost);
      ghost.animate([{}, frames], { duration: TRANSITION_MS, easing }).onfinish = () =>
        ghost.remove();
    };
  }, [animated, presentation]);

  useLayoutEffect(() => {
    if (presentation !== 'over') return;
    const node = elementOf(view.current);
    // Screen readers announce the name of a dialog only when it has the focus.
    return holdFocus(node.querySelector<HTMLElement>('[role=dialog]') ?? node);
  }, [presentation]);

  const left = useRef<Element>(null);
  useLayoutEffect(() => {
    // The screen above may take the focus at once.
    const { activeElement } = document;
    if (covered && elementOf(view.current).contains(activeElement)) left.current = activeElement;
  }, [covered]);

  useEffect(() => {
    const node = elementOf(view.current);
    node.inert = covered || blocked;
    if (!covered) {
      if (node.style.visibility) show(node);
      // A field would open the keyboard.
      if (!isField(left.current)) goOnAt(left.current);
      left.current = null;
      return;
    }
    // Hidden only after the movement of the screen above.
    const hide = () => setVisibility(node, 'hidden');
    if (!movementWanted()) return hide();
    const timer = setTimeout(hide, TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [covered, blocked]);

  return (
    <View ref={view} style={StyleSheet.absoluteFill}>
      {children}
    </View>
  );
}

/** Keeps scroll positions. */
function setVisibility(screen: HTMLElement, value: 'hidden' | ''): void {
  screen.style.visibility = value;
  screen.style.setProperty('content-visibility', value);
}

function show(screen: HTMLElement): void {
  setVisibility(screen, '');
  // Applies the style now: Chromium keeps a screen hidden if the focus enters it before that.
  void getComputedStyle(screen).visibility;
}

/** The pose in which a screen comes and goes. */
function comingFrames(presentation: StackScreenProps['presentation']): Keyframe {
  if (presentation === 'over') return { opacity: 0 };
  if (presentation === 'modal') return { transform: 'translateY(12%)', opacity: 0 };
  const side = isRightToLeft() ? -1 : 1;
  return { transform: `translateX(${side * 24}%)`, opacity: 0 };
}
