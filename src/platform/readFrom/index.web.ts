import type { View } from 'react-native';
import { elementOf } from '../elementOf';

/** The keys go on there, too, unless something in it has them already. */
export function readFrom(view: View): void {
  const node = elementOf(view);
  if (node.contains(document.activeElement)) return;
  node.tabIndex = -1;
  node.style.outline = 'none';
  node.focus({ preventScroll: true });
}
