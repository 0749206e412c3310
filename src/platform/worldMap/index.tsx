import { AppleMaps, GoogleMaps } from 'expo-maps';
import type { ComponentProps } from 'react';
import { isIOS } from '../os';
import type { WorldMapProps } from './types';

type CameraMoved = NonNullable<ComponentProps<typeof GoogleMaps.View>['onCameraMove']>;

/** The phone's own map. */
export function WorldMap({ label, onMoved, style }: WorldMapProps) {
  const onCameraMove: CameraMoved = ({ coordinates: { latitude, longitude } }) => {
    if (latitude !== undefined && longitude !== undefined) onMoved({ latitude, longitude });
  };
  const PhoneMap = isIOS ? AppleMaps.View : GoogleMaps.View;
  return <PhoneMap aria-label={label} onCameraMove={onCameraMove} style={style} />;
}
