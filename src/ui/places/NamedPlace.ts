import type { AreaInfo } from '@/platform/geocoder/types';

/** A place for matches, as stored on the device. */
export interface NamedPlace {
  lat: number;
  lon: number;
  /** Missing until its name is known. */
  info?: AreaInfo;
}
