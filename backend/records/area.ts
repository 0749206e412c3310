import type { Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import world from 'world-atlas/countries-50m.json';
import { cities, cityName } from '@/platform/worldMap/cities';

/** How far around a city, in kilometres, its name is used. */
const NEAR = 60;
/** The atlas is coarse: so close to a harbour city its sea is land. */
const SHORE = 10;
const DEGREE = 111;

const countries = feature(
  world as unknown as Topology,
  world.objects.countries as GeometryCollection<{ name: string }>,
).features.map(({ id, properties, geometry }) => ({
  id: id === undefined ? undefined : String(id),
  name: properties.name,
  borders:
    // biome-ignore lint/plugin: the form's name in the atlas
    geometry.type === 'Polygon'
      ? geometry.coordinates
      : geometry.type === 'MultiPolygon'
        ? geometry.coordinates.flat()
        : [],
}));

/** Whether a line from the point to the east leaves the border more often than it comes in. */
const isWithin = (lat: number, lon: number) => (border: Position[]) =>
  border.filter(([x = 0, y = 0], i) => {
    const [beforeX = 0, beforeY = 0] = border.at(i - 1) ?? [];
    return y > lat !== beforeY > lat && lon < ((beforeX - x) * (lat - y)) / (beforeY - y) + x;
  }).length %
    2 ===
  1;

function nearestCity(lat: number, lon: number) {
  const distance = (city: (typeof cities)[number]) =>
    DEGREE *
    Math.hypot(city.latitude - lat, (city.longitude - lon) * Math.cos((lat * Math.PI) / 180));
  const [nearest] = [...cities].sort((a, b) => distance(a) - distance(b));
  return nearest && { ...nearest, distance: distance(nearest) };
}

/** In English where the text names no language. */
function countryNames(language: string): Intl.DisplayNames {
  try {
    return new Intl.DisplayNames([language], { type: 'region' });
  } catch {
    return new Intl.DisplayNames(['en'], { type: 'region' });
  }
}

/** The names of the place, in the member's language as far as the service speaks it. The sea has none. */
export function areaRecord(lat: number, lon: number, language: string) {
  const nearest = nearestCity(lat, lon);
  const city = nearest && nearest.distance < NEAR ? cityName(nearest, language) : undefined;
  const land = countries.find(({ borders }) => borders.some(isWithin(lat, lon)));
  const harbour = nearest && nearest.distance < SHORE ? nearest.country : undefined;
  if (!land && !harbour) return undefined;
  // The atlas knows countries by numbers, for which languages have names.
  const region = land ? land.id : harbour;
  const countryCode = region && new Intl.Locale('und', { region }).region;
  const country = countryCode ? countryNames(language).of(countryCode) : land?.name;
  return {
    country,
    countryCode,
    adminArea: city ?? null,
    subAdminArea: null,
    locality: city ?? null,
    feature: city ?? country,
    formattedAddress: [city, country].filter(Boolean).join(', '),
    locale: language,
    position: { lat, lng: lon },
  };
}
