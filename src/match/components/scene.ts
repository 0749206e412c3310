import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** The bar with the title. */
export const BAR = 52;
/** What stands below the people: the start button, or the place in the line. */
const CONTROLS = 264;
const SMALLEST = 96;
const LARGEST = 230;

/** Where the people gather: between the bar and the controls, in the same place before and during the search. */
export function useScene() {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const room = height - top - BAR - CONTROLS;
  const reach = Math.min(LARGEST, Math.max(SMALLEST, room / 2));
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    /** Unknown until the page is laid out. */
    scene: height ? { middle: top + BAR + Math.max(reach, room / 2), reach } : undefined,
  };
}
export type Scene = NonNullable<ReturnType<typeof useScene>['scene']>;
