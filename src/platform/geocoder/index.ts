import { reverseGeocodeAsync } from 'expo-location';
import { languageTag } from '../lang';
import type { Place } from '../worldMap/types';
import type { AreaInfo } from './types';

/** Asks the phone what stands at the place. Where it knows nothing, neither does the answer. */
export async function areaAt(place: Place, _service: string): Promise<AreaInfo | undefined> {
  const [found] = await reverseGeocodeAsync(place);
  if (!found) return undefined;
  const { country, city, name, street, streetNumber, postalCode } = found;
  const parts = [name, city, found.region, country].filter(Boolean);
  return {
    country,
    countryCode: found.isoCountryCode,
    adminArea: found.region,
    subAdminArea: found.subregion,
    locality: city,
    subLocality: found.district,
    feature: name,
    formattedAddress: found.formattedAddress ?? [...new Set(parts)].join(', '),
    streetName: street,
    streetNumber,
    postalCode,
    locale: languageTag(),
    position: { lat: place.latitude, lng: place.longitude },
  };
}
