import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStore } from '@/core/createStore';
import { TAB_NAVBAR_HEIGHT } from '@/ui/navbar/TabNavbar';

/** What stands below the people, usually: the start button, or the place in the line. */
const CONTROLS = 264;
/** Where they would have less than this, they come closer to what stands below. */
const ENOUGH = 100;
const SMALLEST = 60;
const LARGEST = 230;
/** A lower page shows its people rather than what may be missed. */
const LOW = 480;

/** Where the people gather: between the bar and what stands below, in the same place before and during the search. */
export function useScene() {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [foot, setFoot] = useState(CONTROLS);
  return {
    isLow: height > 0 && height < LOW,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    /** For what stands below the people. */
    onFootLayout: ({ nativeEvent }: LayoutChangeEvent) => setFoot(nativeEvent.layout.height),
    /**
     * Nobody gathers before the page is laid out, or where the controls need all the room. `head` is the height of
     * what stands between the bar and the people.
     */
    sceneBelow(head = 0) {
      const start = top + TAB_NAVBAR_HEIGHT + head;
      const below = height - start;
      const room = below - Math.max(foot, Math.min(CONTROLS, below - 2 * ENOUGH));
      const reach = Math.min(LARGEST, room / 2);
      return reach < SMALLEST ? undefined : { middle: start + room / 2, reach };
    },
  };
}
export type Scene = NonNullable<ReturnType<ReturnType<typeof useScene>['sceneBelow']>>;

/** Where the last search has left the member's face, so that a match can begin there. */
export const searched = createStore<{ middle: number; size: number } | undefined>(undefined);
