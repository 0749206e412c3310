import { lazy, Suspense } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Boundary } from '@/platform/navigator/Boundary';
import type { Navigator } from '@/platform/navigator/types';
import { layers, strips } from '../layers';

/** A layer that is still loading, or can't be drawn, holds back none of the others. */
function drawing(name: string, loaders: typeof layers) {
  const loaded = loaders.map((load) => lazy(() => untilLoaded(load)));
  return ({ navigator }: { navigator: Navigator }) =>
    loaded.map((Layer, place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <Boundary key={place} place={`${name} ${place}`} isOptional>
        <Suspense>
          <Layer navigator={navigator} />
        </Suspense>
      </Boundary>
    ));
}

export const Layers = drawing('main layer', layers);
export const Strips = drawing('main strip', strips);
