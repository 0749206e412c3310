import { useRef, useState } from 'react';
import { isRightToLeft } from '@/platform/lang';
import { cellOf, moved, placeAt } from './order';

interface Drag<T> {
  items: readonly T[];
  /** The side of a cell. */
  side: number;
  onSort: (sorted: readonly T[]) => void;
  /** The page rests while something is held. */
  onHold: (isHeld: boolean) => void;
}

interface Held {
  from: number;
  /** How far it has been carried, in reading direction. */
  x: number;
  y: number;
}

/** One of the items may be carried elsewhere in the grid; the others make room meanwhile. */
export function useDrag<T>({ items, side, onSort, onHold }: Drag<T>) {
  const [held, setHeld] = useState<Held>();
  const latest = useRef(held);
  latest.current = held;
  const start = cellOf(held?.from ?? 0);
  const place = held
    ? placeAt(start.column + held.x / side, start.row + held.y / side, items.length)
    : 0;
  const order = held ? moved(items, held.from, place) : items;

  return {
    isHeld: () => latest.current !== undefined,
    lift(from: number) {
      setHeld({ from, x: 0, y: 0 });
      onHold(true);
    },
    carry: (dx: number, dy: number) =>
      setHeld((held) => held && { ...held, x: isRightToLeft() ? -dx : dx, y: dy }),
    drop() {
      setHeld(undefined);
      onHold(false);
      if (held && place !== held.from) onSort(order);
    },
    /** Where an item lies at this moment. */
    poseOf(item: T) {
      const isLifted = held !== undefined && items[held.from] === item;
      const { column, row } = isLifted ? start : cellOf(order.indexOf(item));
      return {
        isLifted,
        x: column * side + (isLifted ? held.x : 0),
        y: row * side + (isLifted ? held.y : 0),
      };
    },
  };
}
