import { lazy, Suspense, useState } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import type { Navigator } from '@/platform/navigator/types';
import { useMatchLine } from '../matchLine';

const Layer = lazy(() => untilLoaded(() => import('@/match/SearchLayer')));

/** The member's search for a partner, over whatever tab is open. */
export function SearchLayer({ navigator }: { navigator: Navigator }) {
  const { isWaitingViewVisible, waitingBubbleVisible } = useMatchLine();
  // It stays, so that what it shows can leave in its own way.
  const [isNeeded, setNeeded] = useState(false);
  if (!isNeeded && (isWaitingViewVisible || waitingBubbleVisible)) setNeeded(true);
  if (!isNeeded) return null;
  return (
    <Suspense>
      <Layer navigator={navigator} />
    </Suspense>
  );
}
