import type { Position } from 'geojson';
import type { LatLngTuple, Map as LeafletMap } from 'leaflet';
import { useEffect, useEffectEvent, useRef } from 'react';
import { View } from 'react-native';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { elementOf } from '../elementOf';
import { movementWanted } from '../movement';
import type { Place, WorldMapProps } from './types';

const WORLD_ZOOM = 2;
const COUNTRY_ZOOM = 7;

const at = ({ latitude, longitude }: Place): LatLngTuple => [latitude, longitude];

/** A page has no map service of its own: it draws the world at night, its countries and the lights of the cities. */
export function WorldMap({ label, place, onMoved, style }: WorldMapProps) {
  const view = useRef<View>(null);
  const map = useRef<LeafletMap>(undefined);
  const tell = useEffectEvent(onMoved);
  const begin = useEffectEvent((shown: LeafletMap) => {
    if (place) shown.setView(at(place), COUNTRY_ZOOM, { animate: false });
    else shown.setView([25, 20], WORLD_ZOOM, { animate: false });
  });
  useEffect(() => {
    let isGone = false;
    void load().then(({ draw }) => {
      if (isGone) return;
      const shown = draw(elementOf(view.current));
      map.current = shown;
      begin(shown);
      shown.on('moveend', () => {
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
  return <View ref={view} aria-label={label} style={style} />;
}

async function load() {
  const [leaflet, { feature }, { default: world }, { cities }] = await Promise.all([
    import('leaflet'),
    import('topojson-client'),
    import('world-atlas/countries-50m.json'),
    import('./cities'),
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
    node.append(Object.assign(document.createElement('style'), { textContent: look }));
    const map = leaflet.map(node, {
      minZoom: 1,
      maxZoom: 9,
      zoomControl: false,
      attributionControl: false,
      worldCopyJump: true,
      renderer: leaflet.canvas({ padding: 0.5 }),
    });
    const land = { color: '#3A3440', weight: 1, fillColor: '#201D25', fillOpacity: 1 };
    leaflet.polygon(countries, { ...land, interactive: false }).addTo(map);
    for (const city of cities) {
      const html = Object.assign(document.createElement('span'), { textContent: city.name });
      const icon = leaflet.divIcon({ className: 'city', html, iconSize: [0, 0] });
      leaflet.marker(at(city), { icon, interactive: false, keyboard: false }).addTo(map);
    }
    map.on('zoomend', () => node.classList.toggle('near', map.getZoom() >= COUNTRY_ZOOM));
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

/** What the library needs to place its drawings, and the cities' light. Their names show from near. */
const look = `
.leaflet-container { direction: ltr; overflow: hidden; background: #0E0D12; outline-offset: -2px; touch-action: none; cursor: grab; }
.leaflet-pane, .leaflet-pane > canvas, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
.leaflet-pane > canvas { max-width: none !important; }
.leaflet-marker-pane { z-index: 1; pointer-events: none; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.city::before { content: ''; position: absolute; margin: -2px; width: 4px; height: 4px; border-radius: 50%; background: #FFD9B0; box-shadow: 0 0 8px 3px rgba(255, 170, 110, 0.55); }
.city span { display: none; position: absolute; left: 10px; top: -9px; white-space: nowrap; font: 600 12px/18px -apple-system, sans-serif; color: rgba(255, 250, 245, 0.62); }
.near .city span { display: block; }
`;
