import { lazy, Suspense } from 'react';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import type { Navigator } from '@/platform/navigator/types';
import { layers } from '../layers';

const loaded = layers.map((load) => lazy(() => untilLoaded(load)));

/** One that is still on its way holds back none of the others. */
export function Layers({ navigator }: { navigator: Navigator }) {
  return loaded.map((Layer, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
    <Suspense key={place}>
      <Layer navigator={navigator} />
    </Suspense>
  ));
}
