import { Strings } from '@/i18n/Strings';
import type { AreaInfo } from '@/platform/geocoder/types';
import type { NamedPlace } from './NamedPlace';

const hundredths = (degrees: number) => String(Math.floor(degrees * 100) / 100);

/** A place without a name shows its coordinates. */
export const namelessInfo = ({ lat, lon }: NamedPlace): AreaInfo => ({
  subAdminArea: Strings.locationSettingView_unknownLocation,
  formattedAddress: `${hundredths(lat)}, ${hundredths(lon)}`,
});

/** Small countries and the countryside lack some of these. */
export const cityOf = ({ subAdminArea, adminArea, locality }: AreaInfo): string =>
  subAdminArea || adminArea || locality || '';
export const nameOf = (info: AreaInfo): string =>
  cityOf(info) || info.feature || info.country || '';

export function titleOf(info?: AreaInfo): string {
  if (!info) return Strings.locationSettingView_unknownLocation;
  const parts = new Set([nameOf(info), info.country].filter(Boolean));
  return [...parts].join(Strings.comma);
}

/** The rest of the address. */
export const detailOf = (info?: AreaInfo): string | undefined =>
  info?.formattedAddress === titleOf(info) ? undefined : (info?.formattedAddress ?? undefined);
