import { rejectAfter } from '@/api/rejectAfter';
import { settings } from '@/core/settings';
import { areaAt } from '@/platform/geocoder';
import type { AreaInfo } from '@/platform/geocoder/types';
import type { NamedPlace } from './NamedPlace';
import { namelessInfo } from './placeTexts';

/** The longest wait for a name: places work without one. */
const PATIENCE_SECONDS = 5;

/** The address of a place. Always completes. */
export async function infoOf(place: NamedPlace): Promise<AreaInfo> {
  const { lat: latitude, lon: longitude } = place;
  try {
    const asked = areaAt({ latitude, longitude }, settings.PLACE_NAMES_URL);
    return (await rejectAfter(PATIENCE_SECONDS, asked)) ?? namelessInfo(place);
  } catch {
    return namelessInfo(place);
  }
}
