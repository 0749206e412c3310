import { lazy, Suspense } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Boundary } from '@/platform/navigator/Boundary';
import type { Navigator } from '@/platform/navigator/types';
import { layers } from '../layers';

const loaded = layers.map((load) => lazy(() => untilLoaded(load)));

/** One that is still on its way, or can't be drawn, holds back none of the others. */
export function Layers({ navigator }: { navigator: Navigator }) {
  return loaded.map((Layer, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
    <Boundary key={place} place={`main layer ${place}`} isOptional>
      <Suspense>
        <Layer navigator={navigator} />
      </Suspense>
    </Boundary>
  ));
}
