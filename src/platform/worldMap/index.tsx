import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { AppleMaps, GoogleMaps } from 'expo-maps';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { systemVersion } from '../device';
import { isIOS } from '../os';
import type { Place, WorldMapProps } from './types';

const FIRST_IOS_WITH_MAPS = 17;

/** Android's maps need Google's services, which many phones lack. */
export const canDrawMaps = async (): Promise<boolean> =>
  isIOS
    ? Number.parseInt(systemVersion(), 10) >= FIRST_IOS_WITH_MAPS
    : GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: false }).catch(() => false);

const CITY_ZOOM = 13;
const LAND_ZOOM = 7;
const CONTINENT_ZOOM = 3;
const MINUTES_PER_DEGREE = 4;

/** A rough position from the phone's time zone, when nothing better is known. */
const placeByClock = (): Place => ({
  latitude: 25,
  longitude: -new Date().getTimezoneOffset() / MINUTES_PER_DEGREE,
});

/** The phone's own map. Both kinds support what is used here. */
const PhoneMap = (isIOS ? AppleMaps.View : GoogleMaps.View) as typeof GoogleMaps.View;

function firstPosition({ place, near }: WorldMapProps) {
  if (place) return { coordinates: place, zoom: CITY_ZOOM };
  if (near) return { coordinates: near, zoom: LAND_ZOOM };
  return { coordinates: placeByClock(), zoom: CONTINENT_ZOOM };
}

/** A map in its night style. */
export function WorldMap(props: WorldMapProps) {
  const { label, place, onMoved, style } = props;
  const camera = useRef<GoogleMaps.MapView>(null);
  const [start] = useState(() => ({ place, position: firstPosition(props) }));
  const zoom = useRef(start.position.zoom);
  const goTo = (coordinates: Partial<Place>) =>
    camera.current?.setCameraPosition({ coordinates, zoom: zoom.current });
  const follow = useEffectEvent(goTo);
  useEffect(() => {
    if (place && place !== start.place) follow(place);
  }, [place, start]);
  /** The map also reports its first position. */
  const hasBegun = useRef(false);

  return (
    <PhoneMap
      ref={camera}
      aria-label={label}
      colorScheme={GoogleMaps.MapColorScheme.DARK}
      cameraPosition={start.position}
      onMapClick={({ coordinates }) => goTo(coordinates)}
      onCameraMove={(moved) => {
        const { latitude, longitude } = moved.coordinates;
        zoom.current = moved.zoom;
        if (hasBegun.current && latitude !== undefined && longitude !== undefined)
          onMoved({ latitude, longitude });
        hasBegun.current = true;
      }}
      style={style}
    />
  );
}
