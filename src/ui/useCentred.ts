import { useEffect, useRef } from 'react';
import type { LayoutChangeEvent, ScrollView } from 'react-native';
import { ww } from '@/core/Theme';
import { isRightToLeft } from '@/platform/lang';
import { movementWanted } from '@/platform/movement';

const sum = (widths: readonly number[]) => widths.reduce((all, width) => all + width, 0);

/** Keeps the chosen part of a row in the middle, if the row is wider than the screen. */
export function useCentred(chosen: number) {
  const view = useRef<ScrollView>(null);
  const widths = useRef<number[]>([]);
  const length = useRef(0);

  function centre(animated: boolean) {
    const before = sum(widths.current.slice(0, chosen)) + (widths.current[chosen] ?? 0) / 2;
    // Includes the gaps between the parts.
    const way = (before / (sum(widths.current) || 1)) * length.current;
    const middle = isRightToLeft() ? length.current - way : way;
    view.current?.scrollTo({
      x: Math.max(0, middle - ww / 2),
      animated: animated && movementWanted(),
    });
  }
  // biome-ignore lint/correctness/useExhaustiveDependencies: it moves when another is chosen
  useEffect(() => centre(true), [chosen]);

  return {
    row: {
      ref: view,
      // Texts become wider when their font has loaded.
      onContentSizeChange(width: number) {
        length.current = width;
        centre(false);
      },
    },
    measure:
      (place: number) =>
      ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
        widths.current[place] = layout.width;
        centre(false);
      },
  };
}
