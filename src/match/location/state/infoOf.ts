import { rejectAfter } from '@/api/rejectAfter';
import { settings } from '@/core/settings';
import { areaAt } from '@/platform/geocoder';
import type { AreaInfo } from '@/platform/geocoder/types';
import type { MatchPlace } from './MatchPlace';
import { namelessInfo } from './placeTexts';

/** A place can be used without its name, so nobody waits longer for it. */
const PATIENCE_SECONDS = 5;

/** What stands at the place. Always completes. */
export async function infoOf(place: MatchPlace): Promise<AreaInfo> {
  const { lat: latitude, lon: longitude } = place;
  try {
    const asked = areaAt({ latitude, longitude }, settings.PLACE_NAMES_URL);
    return (await rejectAfter(PATIENCE_SECONDS, asked)) ?? namelessInfo(place);
  } catch {
    return namelessInfo(place);
  }
}
