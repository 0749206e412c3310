import { useEffect, useRef } from 'react';
import { isField } from '../focus/isField';
import { runningTime } from '../runningTime';
import type { UseOwnScroll } from './types';

/** A busy browser may report a scroll this long after the finger, wheel or key. */
const ANSWER_MS = 1_000;
/** After a pause this long, another scroll begins. */
const REST_MS = 400;

export const useOwnScroll: UseOwnScroll = (view) => {
  const isOwn = useRef(false);
  useEffect(() => {
    const node = view.current?.getScrollableNode() as HTMLElement | undefined;
    if (!node) return;
    let isHeld = false;
    let movedAt = Number.NEGATIVE_INFINITY;
    let scrolledAt = Number.NEGATIVE_INFINITY;
    const move = () => {
      movedAt = runningTime();
    };
    const listeners: {
      [K in keyof HTMLElementEventMap]?: (event: HTMLElementEventMap[K]) => void;
    } = {
      touchmove() {
        isHeld = true;
        move();
      },
      // After the finger has gone, the page still moves to its place.
      touchend() {
        if (isHeld) move();
        isHeld = false;
      },
      wheel(event) {
        if (event.deltaX !== 0 || event.shiftKey) move();
      },
      keydown(event) {
        if (/^Arrow(Left|Right)$/.test(event.key) && !isField(event.target)) move();
      },
      scroll() {
        const now = runningTime();
        if (now - scrolledAt > REST_MS) isOwn.current = now - movedAt < ANSWER_MS;
        scrolledAt = now;
      },
    };
    const each = Object.entries(listeners) as [string, (event: Event) => void][];
    for (const [name, hear] of each) node.addEventListener(name, hear, { passive: true });
    return () => {
      for (const [name, hear] of each) node.removeEventListener(name, hear);
    };
  }, [view]);
  return () => isOwn.current;
};
