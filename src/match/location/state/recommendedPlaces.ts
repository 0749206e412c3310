/*
 * Supplies ready-made places for members for whom `isInTW()` holds, and an empty list for others.
 * `loadPicked` falls back to them when no history is stored.
 */
import { isInTW } from '@/core/session/languages';
import type { NamedPlace } from '@/ui/places/NamedPlace';

const station = (
  lat: number,
  lon: number,
  adminArea: string,
  subAdminArea: string | null,
  feature: string,
): NamedPlace => ({
  lat,
  lon,
  info: {
    country: '台灣',
    countryCode: 'TW',
    adminArea,
    subAdminArea,
    feature,
    formattedAddress: feature,
  },
});

/**
 * Each comes with its full `info`, so its row has a title without asking the geocoder.
 */
const taiwan: readonly NamedPlace[] = [
  station(25.047645697040398, 121.51698807254432, '台北市', null, '台北車站'),
  station(24.137047009173163, 120.68665595725179, '台中市', null, '臺中後火車站'),
  station(22.996947217351373, 120.2126787789166, '台南市', null, '台南車站'),
  station(22.63860506837075, 120.30255752544224, '高雄', '高雄市', '高雄車站'),
];

/** Popular places for matches in the member's country. */
export const recommendedPlaces = (): readonly NamedPlace[] => (isInTW() ? taiwan : []);
