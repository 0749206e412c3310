import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Boundary } from '@/platform/navigator/Boundary';
import { roomLayers } from '../../roomLayers';

type Place = keyof typeof roomLayers;

const lazily = (place: Place) => roomLayers[place].map((load) => lazy(() => untilLoaded(load)));
const loaded = { ground: lazily('ground'), stage: lazily('stage'), air: lazily('air') };

/** One that is still on its way, or can't be drawn, holds back none of the others. */
export const Layers = ({ place }: { place: Place }) => (
  <View style={styles.layer}>
    {loaded[place].map((Layer, number) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <Boundary key={number} place={`live room ${place} ${number}`} isOptional>
        <Suspense>
          <Layer />
        </Suspense>
      </Boundary>
    ))}
  </View>
);

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
