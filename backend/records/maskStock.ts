/*
 * Lists the seeded pharmacies as map features with stock and distance in metres, sorted by that
 * distance for the place asked about.
 */
import type { PharmacyFeature } from '@/api/routes/sideServices';
import { pharmacies } from '../seed/pharmacies';
import type { Clock } from '../world/Clock';

const METRES_A_DEGREE = 111_000;
const HALF_HOUR = 1_800_000;

/** The pharmacies with what they have left, the nearest first. None for a request without a place. */
export function maskStock(clock: Clock, lat: number, lon: number): PharmacyFeature[] {
  // NaN is falsy like 0, so a coordinate that failed to parse ends here too.
  if (!lat || !lon) return [];
  // Shrinks differences in longitude: at latitude 60 the cosine is 0.5, so 0.01 degrees east are
  // 555 metres, but 0.01 degrees north 1110.
  const narrowing = Math.cos((lat * Math.PI) / 180);
  return pharmacies
    .map(([name, address, at, along, mask_adult, mask_child], place) => ({
      geometry: { coordinates: [along, at] as [number, number] },
      properties: {
        name,
        address,
        phone: `02 0000 ${4100 + 7 * place}`,
        mask_adult,
        mask_child,
        distance: Math.round(METRES_A_DEGREE * Math.hypot(at - lat, (along - lon) * narrowing)),
        updated: clock.text(clock.now() - HALF_HOUR),
        note: '',
        custom_note: place % 3 === 0 ? '上午九點開始發號碼牌' : '',
      },
    }))
    .sort((a, b) => a.properties.distance - b.properties.distance);
}
