import { settings } from './settings';

/** The streets without the names that would crowd them. */
const quiet = [
  'feature:administrative.land_parcel|element:labels|visibility:off',
  'feature:poi|element:labels.text|visibility:off',
  'feature:poi.business|visibility:off',
  'feature:poi.park|element:labels.text|visibility:off',
  'feature:road.local|element:labels|visibility:off',
].map((style) => `&style=${style.replaceAll('|', '%7C')}`);

/** The address of a square picture of the streets around a place. */
export const streetMapAddress = (lat: number, lon: number, zoom: number) =>
  `${settings.STREET_MAP_URL}?center=${lat},${lon}&zoom=${zoom}&size=400x400&maptype=roadmap` +
  `${quiet.join('')}&key=${settings.STREET_MAP_KEY}`;
