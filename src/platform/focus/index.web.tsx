import { type RefObject, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { goOnAt, holdFocus } from './holdFocus';
import { isField } from './isField';
import type { ModalViewProps } from './ModalViewProps';

/** Keeps keyboard and screen readers from everything beside it while it is open. */
export function ModalView({ isScreen = false, ...props }: ModalViewProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    if (isScreen) return;
    const node = elementOf(view.current);
    const others = [...(node.parentElement?.children ?? [])].filter(
      (other): other is HTMLElement =>
        other instanceof HTMLElement && other !== node && !other.inert,
    );
    const giveBack = holdFocus(node);
    for (const other of others) other.inert = true;
    return () => {
      for (const other of others) other.inert = false;
      giveBack();
    };
  }, [isScreen]);
  return <View ref={view} role="dialog" aria-modal {...props} />;
}

/** For views that take the focus for a while: it returns to where it was before. */
export function useKeysGivenBack(view: RefObject<View | null>): void {
  useLayoutEffect(() => {
    const node = elementOf(view.current);
    const before = document.activeElement;
    return () => {
      // A member who has left a field is done with it.
      if (node.contains(document.activeElement) || !isField(before)) goOnAt(before);
    };
  }, [view]);
}

/** For a list of many equal items: the arrow keys move within it, and the Tab key skips it. */
export const oneStop: object = { dataSet: { oneStop: '' } };

interface Keys {
  target: EventTarget;
  currentTarget: HTMLElement;
  relatedTarget: Node | null;
}

/**
 * For a bar with a field and its buttons: a press on a button leaves the focus in the field, and `onLeft` runs when the
 * focus has moved elsewhere.
 */
export const keyboardIn = (onLeft: () => void) =>
  ({
    onMouseDown(event: MouseEvent) {
      if (!(event.target as HTMLElement).matches('input, textarea')) event.preventDefault();
    },
    onBlur({ target, currentTarget, relatedTarget }: Keys) {
      // While another window has the focus, it will return to the field.
      const isAway = document.activeElement !== target && !currentTarget.contains(relatedTarget);
      if (isAway) onLeft();
    },
  }) as object;
