import { type RefObject, useLayoutEffect } from 'react';
import type { View } from 'react-native';
import { elementOf } from '../elementOf';
import { holdFocus } from './holdFocus';

/** While the view is there and open, keys and screen readers reach nothing that stands beside it. */
export function useHeldFocus(view: RefObject<View | null>, isOn = true): void {
  useLayoutEffect(() => {
    if (!isOn) return;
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
  }, [view, isOn]);
}
