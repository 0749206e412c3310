/*
 * Draws a night map in a web page with Leaflet, which is imported together with the tile drawing
 * when a map mounts. The mount effect waits for load, builds the map inside the view's element and
 * keeps it in a ref that the effect on place and the cleanup share. A click pans the map to the
 * pressed point, so its new centre is reported through the same moveend listener as a drag.
 */
import type { LatLngTuple, Map as LeafletMap } from 'leaflet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import type { Place, WorldMapProps } from './types';

const at = ({ latitude, longitude }: Place): LatLngTuple => [latitude, longitude];

export const canDrawMaps = async (): Promise<boolean> => true;

/** Pages have no map service: this draws the countries and city lights at night. */
export function WorldMap({ label, place, near, onMoved, style }: WorldMapProps) {
  const view = useRef<View>(null);
  const map = useRef<LeafletMap>(undefined);
  const tell = useEffectEvent(onMoved);
  // Reads the props of the latest render. A place that changed during the import is thus the one
  // drawn, although the effect on place had no map to move then.
  const start = useEffectEvent((draw: Draw) => draw(elementOf(view.current), place ?? near));
  useEffect(() => {
    // If the view unmounts during the import, this flag keeps a map from being built with nobody
    // left to remove it.
    let isGone = false;
    void load().then((draw) => {
      if (isGone) return;
      const shown = start(draw);
      map.current = shown;
      // Added after the map has taken its first centre, so that position is not reported.
      shown.on('moveend', () => {
        // Brings the longitude back into one turn of the globe: a centre at 190 is reported as
        // -170.
        const { lat, lng } = shown.getCenter().wrap();
        tell({ latitude: lat, longitude: lng });
      });
      shown.on('click', ({ latlng }) => shown.panTo(latlng, { animate: movementWanted() }));
    });
    return () => {
      isGone = true;
      map.current?.remove();
    };
  }, []);
  useEffect(() => {
    if (place) map.current?.panTo(at(place), { animate: movementWanted() });
  }, [place]);
  // Moved by the arrow keys.
  return <View ref={view} role="application" aria-label={label} style={style} />;
}

type Draw = (node: HTMLElement, start?: Place) => LeafletMap;

async function load(): Promise<Draw> {
  const [leaflet, { drawTile, NAMES_ZOOM, SIDE }] = await Promise.all([
    import('leaflet'),
    import('./drawTile'),
  ]);
  // Declared here because its base class exists only after the import.
  class Night extends leaflet.GridLayer {
    createTile = drawTile;
  }

  return (node, start) => {
    node.append(Object.assign(document.createElement('style'), { textContent: layout }));
    const map = leaflet.map(node, {
      center: start ? at(start) : [25, 20],
      zoom: start ? NAMES_ZOOM : 2,
      minZoom: 1,
      maxZoom: 9,
      zoomControl: false,
      attributionControl: false,
      worldCopyJump: true,
    });
    return map.addLayer(new Night({ tileSize: SIDE }));
  };
}

/** The library's styles for its tiles. */
const layout = `
.leaflet-container { direction: ltr; overflow: hidden; background: #0E0D12; outline-offset: -2px; touch-action: none; cursor: grab; }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile { position: absolute; left: 0; top: 0; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
`;
