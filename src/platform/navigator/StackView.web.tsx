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
      // The screen itself ends now, with its timers and sounds; a picture of it leaves the view. It still takes a second
      // press, which would otherwise fall on whatever lies below.
      const ghost = node.cloneNode(true) as HTMLElement;
      ghost.ariaHidden = 'true';
      // They would begin anew.
      for (const part of ghost.querySelectorAll('iframe, audio, video')) part.remove();
      // That press leaves the keys where they went back to.
      ghost.onmousedown = (event) => event.preventDefault();
      node.parentNode?.appendChild(ghost);
      ghost.animate([{}, frames], { duration: TRANSITION_MS, easing }).onfinish = () =>
        ghost.remove();
    };
  }, [animated, presentation]);

  useLayoutEffect(() => {
    if (presentation !== 'over') return;
    const node = elementOf(view.current);
    // A screen reader says what the dialog is called only where the keys are on it.
    return holdFocus(node.querySelector<HTMLElement>('[role=dialog]') ?? node);
  }, [presentation]);

  const left = useRef<Element>(null);
  useLayoutEffect(() => {
    // The screen above may take the keys as soon as it is there.
    const { activeElement } = document;
    if (covered && elementOf(view.current).contains(activeElement)) left.current = activeElement;
  }, [covered]);

  useEffect(() => {
    const node = elementOf(view.current);
    node.inert = covered || blocked;
    if (!covered) {
      if (node.style.visibility) show(node);
      // A field would bring the keyboard along.
      if (!isField(left.current)) goOnAt(left.current);
      left.current = null;
      return;
    }
    // Hidden only once the screen above has come to rest.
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

/** Scroll positions stay. */
function setVisibility(screen: HTMLElement, value: 'hidden' | ''): void {
  screen.style.visibility = value;
  screen.style.setProperty('content-visibility', value);
}

function show(screen: HTMLElement): void {
  setVisibility(screen, '');
  // Works out its new looks: Chromium leaves a screen hidden for good when the keys come into it before.
  void getComputedStyle(screen).visibility;
}

/** Where a screen comes from, and where it goes. */
function comingFrames(presentation: StackScreenProps['presentation']): Keyframe {
  if (presentation === 'over') return { opacity: 0 };
  if (presentation === 'modal') return { transform: 'translateY(12%)', opacity: 0 };
  const side = isRightToLeft() ? -1 : 1;
  return { transform: `translateX(${side * 24}%)`, opacity: 0 };
}
