/*
 * Fetches a map picture for the member's match location and fades it in behind the search. The
 * location is used when the radar settings allow a map; until a picture is there, nothing is
 * drawn.
 */
import { lazy, Suspense, useEffect, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useUser } from '@/core/useUser';
import { untilLoaded } from '@/platform/launch/untilLoaded';
import { Entering } from '@/ui/dialogs/Entrance';
import { mapPicture } from './state/mapPicture';

const FadedPicture = lazy(() => untilLoaded(() => import('./components/FadedPicture')));

const coming = { animate: { opacity: 0 }, duration: 1_200 };

/** A dark map of the streets around the search. Without a map the background stays dark. */
export function RadarMap({ style }: { style: StyleProp<ViewStyle> }) {
  const { matchLocation, matchRadarConfig } = useUser() ?? {};
  // A switched-off map and a missing location both leave `lat` and `lon` undefined, which stops
  // the fetch and the drawing.
  const { lat, lon } = (matchRadarConfig?.display_map && matchLocation) || {};
  const [uri, setUri] = useState<string>();
  useEffect(() => {
    if (!lat || !lon) return;
    // Set by the cleanup when the coordinates change or the map goes away, so a slow picture of
    // the former place cannot replace the newer one.
    let isLate = false;
    mapPicture({ lat, lon }).then(
      (found) => isLate || setUri(found),
      () => {},
    );
    return () => {
      isLate = true;
    };
  }, [lat, lon]);

  if (!lat || !lon || !uri) return null;
  return (
    <Suspense fallback={null}>
      <Entering entrance={coming} settles style={style}>
        <FadedPicture uri={uri} />
      </Entering>
    </Suspense>
  );
}
