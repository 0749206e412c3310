import type { AreaInfo } from '@/platform/geocoder/types';

/** Where a match may begin, as it is kept on the device. */
export interface MatchPlace {
  lat: number;
  lon: number;
  /** Missing until its name is known. */
  info?: AreaInfo;
}
