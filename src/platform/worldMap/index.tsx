import { AppleMaps, GoogleMaps } from 'expo-maps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { isIOS } from '../os';
import type { Place, WorldMapProps } from './types';

const CITY_ZOOM = 13;

/** The phone's own map. What is asked of it here both kinds understand. */
const PhoneMap = (isIOS ? AppleMaps.View : GoogleMaps.View) as typeof GoogleMaps.View;

type Coordinates = Partial<Place>;

/** As it looks at night. */
export function WorldMap({ label, place, onMoved, style }: WorldMapProps) {
  const camera = useRef<GoogleMaps.MapView>(null);
  const zoom = useRef(CITY_ZOOM);
  const [start] = useState(place);
  const goTo = (coordinates: Coordinates) =>
    void camera.current?.setCameraPosition({ coordinates, zoom: zoom.current });
  const follow = useEffectEvent(goTo);
  useEffect(() => {
    if (place && place !== start) follow(place);
  }, [place, start]);

  return (
    <PhoneMap
      ref={camera}
      aria-label={label}
      colorScheme={GoogleMaps.MapColorScheme.DARK}
      cameraPosition={start && { coordinates: start, zoom: CITY_ZOOM }}
      onMapClick={({ coordinates }) => goTo(coordinates)}
      onCameraMove={(moved) => {
        const { latitude, longitude } = moved.coordinates;
        zoom.current = moved.zoom;
        if (latitude !== undefined && longitude !== undefined) onMoved({ latitude, longitude });
      }}
      style={style}
    />
  );
}
