import { lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { getTheme, ww } from '@/core/Theme';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Boundary } from '@/platform/navigator/Boundary';
import { roomLayers } from '../../roomLayers';

type Place = keyof typeof roomLayers;

const loaded = Object.fromEntries(
  Object.entries(roomLayers).map(([place, loaders]) => [
    place,
    loaders.map((load) => lazy(() => untilLoaded(load))),
  ]),
);

/** One that is still on its way, or can't be drawn, holds back none of the others. */
export const Layers = ({ place }: { place: Place }) => (
  <View style={places[place]}>
    {loaded[place]?.map((Layer, number) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes
      <Boundary key={number} place={`live room ${place} ${number}`} isOptional>
        <Suspense>
          <Layer />
        </Suspense>
      </Boundary>
    ))}
  </View>
);

const { space } = getTheme();
const whole = { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' } as const;
const places = StyleSheet.create({
  ground: whole,
  strip: { pointerEvents: 'box-none' },
  stage: whole,
  // What has no room below the others goes on beside them, where nobody sees it.
  news: {
    flexShrink: 1,
    flexWrap: 'wrap',
    alignContent: 'flex-start',
    alignItems: 'flex-start',
    rowGap: space.xs,
    columnGap: ww,
    pointerEvents: 'box-none',
  },
  flights: { pointerEvents: 'none' },
  tray: { justifyContent: 'flex-end', alignItems: 'center', gap: space.s, paddingEnd: space.s },
  foot: {},
  air: whole,
});
