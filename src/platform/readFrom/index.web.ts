import type { View } from 'react-native';
import { elementOf } from '../elementOf';

/** Lets screen readers go on from this view. It also gets the focus, unless it has it already. */
export function readFrom(view: View): void {
  const node = elementOf(view);
  if (node.contains(document.activeElement)) return;
  node.tabIndex = -1;
  node.style.outline = 'none';
  node.focus({ preventScroll: true });
}
