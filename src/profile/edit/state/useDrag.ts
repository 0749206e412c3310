import { useRef, useState } from 'react';
import { isRightToLeft } from '@/platform/lang';
import { cellOf, moved, placeAt } from './order';

interface Drag<T> {
  items: readonly T[];
  /** The side of a cell. */
  side: number;
  onSort: (sorted: readonly T[]) => void;
  /** The page must not scroll meanwhile. */
  onHold: (isHeld: boolean) => void;
}

interface Held {
  from: number;
  /** The distance from its place, in reading direction. */
  x: number;
  y: number;
}

/** Lets an item be dragged to another place in the grid; the others make room. */
export function useDrag<T>({ items, side, onSort, onHold }: Drag<T>) {
  const [held, setHeld] = useState<Held>();
  // A quick release can come before the last move is rendered.
  const latest = useRef(held);
  function hold(next?: Held) {
    latest.current = next;
    setHeld(next);
  }

  function placeOf({ from, x, y }: Held): number {
    const start = cellOf(from);
    return placeAt(start.column + x / side, start.row + y / side, items.length);
  }
  const order = held ? moved(items, held.from, placeOf(held)) : items;

  return {
    isHeld: () => latest.current !== undefined,
    lift(from: number) {
      hold({ from, x: 0, y: 0 });
      onHold(true);
    },
    carry(dx: number, dy: number) {
      const { current } = latest;
      if (current) hold({ ...current, x: isRightToLeft() ? -dx : dx, y: dy });
    },
    drop() {
      const { current } = latest;
      hold(undefined);
      onHold(false);
      if (!current) return;
      const place = placeOf(current);
      if (place !== current.from) onSort(moved(items, current.from, place));
    },
    /** The current position of an item. */
    poseOf(item: T) {
      const isLifted = held !== undefined && items[held.from] === item;
      const { column, row } = cellOf(isLifted ? held.from : order.indexOf(item));
      return {
        isLifted,
        x: column * side + (isLifted ? held.x : 0),
        y: row * side + (isLifted ? held.y : 0),
      };
    },
  };
}
