/** A point on the map, in degrees. */
export interface Place {
  readonly lat: number;
  readonly lon: number;
}

const EARTH_KM = 12_742;
export const radians = (degrees: number): number => (degrees * Math.PI) / 180;
const half = (a: number, b: number) => Math.sin(radians(a - b) / 2) ** 2;

/** As the crow flies. */
export function kilometresBetween(one: Place, other: Place): number {
  const width = Math.cos(radians(one.lat)) * Math.cos(radians(other.lat));
  const arc = half(one.lat, other.lat) + width * half(one.lon, other.lon);
  return EARTH_KM * Math.asin(Math.sqrt(Math.min(1, arc)));
}

/** Where somebody is, if that is known. */
export const knownPlace = ({ lat, lon }: Partial<Place>): Place | undefined =>
  lat === undefined || lon === undefined ? undefined : { lat, lon };
