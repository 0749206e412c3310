import type { Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import world from 'world-atlas/countries-50m.json';
import { languageTag } from '../lang';
import { cities, cityName } from './cities';

/** The size of a tile, and of the whole world at zoom 0. */
export const SIDE = 256;
const FARTHEST = 85;

const across = (longitude: number) => ((longitude + 180) / 360) * SIDE;

function down(latitude: number) {
  const angle = (Math.max(-FARTHEST, Math.min(FARTHEST, latitude)) * Math.PI) / 180;
  return ((1 - Math.asinh(Math.tan(angle)) / Math.PI) / 2) * SIDE;
}

/** The outline of a country, and its extent. */
function drawShape(borders: readonly (readonly Position[])[]) {
  const shape = new Path2D();
  const reach = { west: Number.POSITIVE_INFINITY, east: 0, north: SIDE, south: 0 };
  for (const border of borders) {
    let before: number | undefined;
    for (const [longitude = 0, latitude = 0] of border) {
      let x = across(longitude);
      const y = down(latitude);
      // A border across the date line continues beyond it, instead of going round the world.
      if (before !== undefined) x -= SIDE * Math.round((x - before) / SIDE);
      if (before === undefined) shape.moveTo(x, y);
      else shape.lineTo(x, y);
      reach.west = Math.min(reach.west, x);
      reach.east = Math.max(reach.east, x);
      reach.north = Math.min(reach.north, y);
      reach.south = Math.max(reach.south, y);
      before = x;
    }
    shape.closePath();
  }
  return { shape, ...reach };
}

const { features } = feature(
  world as unknown as Topology,
  world.objects.countries as GeometryCollection,
);
const lands = features.flatMap(({ geometry }) => {
  if (geometry.type === 'Polygon') return [drawShape(geometry.coordinates)];
  return geometry.type === 'MultiPolygon' ? geometry.coordinates.map(drawShape) : [];
});

const lights = cities.map((city) => ({
  name: cityName(city, languageTag()),
  x: across(city.longitude),
  y: down(city.latitude),
}));

/** Cities have names from this zoom on; a name may reach this far into the next tile. */
export const NAMES_ZOOM = 7;
const LONGEST_NAME = 160;
/** The radius of a city's light, smaller from afar. */
const glowAt = (zoom: number) => Math.min(12, 4 + zoom);

/** The part of the world in a tile, and its magnification. */
interface Section {
  west: number;
  north: number;
  side: number;
  times: number;
}

function drawLands(pen: CanvasRenderingContext2D, { west, north, side, times }: Section) {
  pen.save();
  pen.scale(times, times);
  pen.translate(-west, -north);
  pen.fillStyle = '#201D25';
  pen.strokeStyle = '#3A3440';
  pen.lineWidth = 1 / times;
  for (const land of lands) {
    if (land.east < west || land.west > west + side) continue;
    if (land.south < north || land.north > north + side) continue;
    pen.fill(land.shape, 'evenodd');
    pen.stroke(land.shape);
  }
  pen.restore();
}

function drawLights(pen: CanvasRenderingContext2D, section: Section, zoom: number) {
  const glow = glowAt(zoom);
  for (const { name, ...light } of lights) {
    const x = (light.x - section.west) * section.times;
    const y = (light.y - section.north) * section.times;
    if (x < -LONGEST_NAME || x > SIDE + glow || y < -glow || y > SIDE + glow) continue;
    const shine = pen.createRadialGradient(x, y, 0, x, y, glow);
    shine.addColorStop(0.1, '#FFD9B0');
    shine.addColorStop(0.25, '#FFAA6E66');
    shine.addColorStop(1, '#FFAA6E00');
    pen.fillStyle = shine;
    pen.fillRect(x - glow, y - glow, 2 * glow, 2 * glow);
    pen.fillStyle = 'rgba(255, 250, 245, 0.62)';
    if (zoom >= NAMES_ZOOM) pen.fillText(name, x + glow, y);
  }
}

/** A tile of the world at night, with countries and city lights. */
export function drawTile({ x, y, z }: { x: number; y: number; z: number }): HTMLCanvasElement {
  const tile = document.createElement('canvas');
  const density = window.devicePixelRatio;
  tile.width = SIDE * density;
  tile.height = SIDE * density;
  const pen = tile.getContext('2d');
  if (!pen) return tile;
  pen.scale(density, density);
  pen.font = '600 12px -apple-system, sans-serif';
  pen.textBaseline = 'middle';
  const times = 2 ** z;
  const side = SIDE / times;
  // Repeats the part beyond the date line on the other side.
  for (const round of [-SIDE, 0, SIDE]) {
    const section = { west: x * side - round, north: y * side, side, times };
    drawLands(pen, section);
    drawLights(pen, section, z);
  }
  return tile;
}
