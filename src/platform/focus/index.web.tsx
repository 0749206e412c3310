import { type RefObject, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { goOnAt, holdFocus } from './holdFocus';
import { isField } from './isField';
import type { ModalViewProps } from './ModalViewProps';

/** While the view is there, keys and screen readers reach nothing that stands beside it. */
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

/** For what takes the keys for a while: they return to what had them when it came. */
export function useKeysGivenBack(view: RefObject<View | null>): void {
  useLayoutEffect(() => {
    const node = elementOf(view.current);
    const before = document.activeElement;
    return () => {
      // Whoever has left a field by themselves has finished writing.
      if (node.contains(document.activeElement) || !isField(before)) goOnAt(before);
    };
  }, [view]);
}

/** For a list of many equal things: the arrows lead through it, and the Tab key past it. */
export const oneStop: object = { dataSet: { oneStop: '' } };

interface Keys {
  target: EventTarget;
  currentTarget: HTMLElement;
  relatedTarget: Node | null;
}

/**
 * For a bar with a field and its buttons: a press on a button leaves the keys in the field, and `onLeft` runs when they
 * have gone somewhere else.
 */
export const keyboardIn = (onLeft: () => void) =>
  ({
    onMouseDown(event: MouseEvent) {
      if (!(event.target as HTMLElement).matches('input, textarea')) event.preventDefault();
    },
    onBlur({ target, currentTarget, relatedTarget }: Keys) {
      // While another window has the keys, the field is still the one that gets them back.
      const isAway = document.activeElement !== target && !currentTarget.contains(relatedTarget);
      if (isAway) onLeft();
    },
  }) as object;
