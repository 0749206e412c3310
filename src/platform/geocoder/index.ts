/*
 * Looks up a place's names with the phone's geocoder and puts them into the same shape as the
 * service's answer. The service is asked only when the phone's call rejects; an empty result
 * counts as an answer and gives undefined.
 */
import { reverseGeocodeAsync } from 'expo-location';
import { languageTag } from '../lang';
import type { Place } from '../worldMap/types';
import { askService } from './askService';
import type { AreaInfo } from './types';

/**
 * The names of a place. Android phones without Google's services know none, and without the location permission they
 * return none.
 */
export const areaAt = (place: Place, service: string): Promise<AreaInfo | undefined> =>
  askPhone(place).catch(() => askService(place, service));

async function askPhone(place: Place): Promise<AreaInfo | undefined> {
  const [found] = await reverseGeocodeAsync(place);
  if (!found) return undefined;
  const { country, city, name, street, streetNumber, postalCode } = found;
  // Stands in for a missing formatted address. Empty parts drop out and repeated ones appear once:
  // Museum, Berlin, Berlin, Germany becomes "Museum, Berlin, Germany".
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
