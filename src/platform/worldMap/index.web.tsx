import type { Position } from 'geojson';
import type { LatLngTuple, Map as LeafletMap } from 'leaflet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { elementOf } from '../elementOf';
import type { WorldMapProps } from './types';

/** A page has no map service of its own: it draws the world's countries. */
export function WorldMap({ label, onMoved, style }: WorldMapProps) {
  const view = useRef<View>(null);
  const tell = useEffectEvent(onMoved);
  useEffect(() => {
    let map: LeafletMap | undefined;
    let isGone = false;
    void load().then(({ draw }) => {
      if (isGone) return;
      map = draw(elementOf(view.current));
      map.on('moveend', ({ target }) => {
        const { lat, lng } = target.getCenter().wrap();
        tell({ latitude: lat, longitude: lng });
      });
    });
    return () => {
      isGone = true;
      map?.remove();
    };
  }, []);
  return <View ref={view} aria-label={label} style={style} />;
}

async function load() {
  const [leaflet, { feature }, { default: world }] = await Promise.all([
    import('leaflet'),
    import('topojson-client'),
    import('world-atlas/countries-110m.json'),
  ]);
  const { features } = feature(
    world as unknown as Topology,
    world.objects.countries as GeometryCollection,
  );
  const countries = features.flatMap(({ geometry }) => {
    if (geometry.type === 'Polygon') return [geometry.coordinates.map(inOnePiece)];
    return geometry.type === 'MultiPolygon'
      ? geometry.coordinates.map((borders) => borders.map(inOnePiece))
      : [];
  });

  function draw(node: HTMLElement): LeafletMap {
    node.append(Object.assign(document.createElement('style'), { textContent: layout }));
    const map = leaflet.map(node, {
      center: [25, 20],
      zoom: 2,
      minZoom: 1,
      maxZoom: 9,
      zoomControl: false,
      attributionControl: false,
      worldCopyJump: true,
    });
    const land = { color: '#0E2233', weight: 1, fillColor: '#35607A', fillOpacity: 1 };
    leaflet.polygon(countries, { ...land, interactive: false }).addTo(map);
    return map;
  }
  return { draw };
}

/** A border that crosses the date line goes on beyond it, not once round the world. */
function inOnePiece(border: readonly Position[]): LatLngTuple[] {
  const crosses = border.some(
    ([longitude = 0], index) => Math.abs(longitude - (border[index - 1]?.[0] ?? longitude)) > 180,
  );
  return border.map(([longitude = 0, latitude = 0]) => [
    latitude,
    crosses && longitude < 0 ? longitude + 360 : longitude,
  ]);
}

/** What the library needs to place its one drawing. */
const layout = `
.leaflet-container { overflow: hidden; background: #0E2233; outline-offset: -2px; touch-action: none; }
.leaflet-pane, .leaflet-pane > svg { position: absolute; left: 0; top: 0; }
.leaflet-pane > svg { max-width: none !important; }
`;
