import { useLayoutEffect, useRef } from 'react';
import type { HoldPlace } from './types';

/** Not all browsers do this themselves, and none at the upper end. */
const itself = { style: { overflowAnchor: 'none' } as object };

export const useHeldPlace: HoldPlace = (view, content, isHeld) => {
  const height = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only other content has another height
  useLayoutEffect(() => {
    const node = view.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    const added = node.scrollHeight - height.current;
    height.current = node.scrollHeight;
    if (isHeld && added > 0) node.scrollTop += added;
  }, [content]);
  return itself;
};
