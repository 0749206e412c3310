import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { createStore } from '@/core/createStore';
import { TAB_NAVBAR_HEIGHT } from '@/ui/navbar/TabNavbar';

/** The usual height of the controls below: start button, or place in the line. */
const CONTROLS = 264;
/** With less room than this, the faces move closer to the controls. */
const ENOUGH = 100;
const SMALLEST = 60;
const LARGEST = 230;
/** A lower page leaves out other things for the faces. */
const LOW = 480;

/** The place of the faces: between the bar and the controls, the same before and during the search. */
export function useScene() {
  const { top } = useSafeAreaInsets();
  const [height, setHeight] = useState(0);
  const [foot, setFoot] = useState(CONTROLS);
  return {
    isLow: height > 0 && height < LOW,
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
    /** For the controls below the faces. */
    onFootLayout: ({ nativeEvent }: LayoutChangeEvent) => setFoot(nativeEvent.layout.height),
    /**
     * Missing before the page is laid out, and where the controls need all the room. `head` is the height of anything
     * between the bar and the faces.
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

/** The last place of the member's face in the search, where the match begins. */
export const searched = createStore<{ middle: number; size: number } | undefined>(undefined);
