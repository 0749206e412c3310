import { rejectAfter } from '@/api/rejectAfter';
import { Constants } from '@/core/Constants';
import { updateLocation } from '@/core/location';
import { NativeBridge } from '@/core/NativeBridge';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

/** Matching needs a position. */
class NoLocation extends Error {
  readonly code = 'NO_LOCATION';
}

/** The virtual match location if it is on, otherwise the phone's own. */
async function matchLocation(isFlying: boolean): Promise<{ lat: number; lon: number }> {
  try {
    const { LOCATION_KEY, MATCH_LOCATION_KEY } = Constants;
    const virtual = isFlying && (await storage.get(MATCH_LOCATION_KEY));
    const place = JSON.parse(virtual || (await storage.get(LOCATION_KEY)) || '{}');
    const hasVirtual = isFlying && place.match_latitude && place.match_longitude;
    const lat = hasVirtual ? place.match_latitude : place.latitude;
    const lon = hasVirtual ? place.match_longitude : place.longitude;
    if (lat && lon) return { lat, lon };
  } catch {
    // Unreadable positions are ignored.
  }
  return positionNow();
}

const PATIENCE_SECONDS = 10;

/** The permission may have been given since the start. */
async function positionNow(): Promise<{ lat: number; lon: number }> {
  const found = await rejectAfter(PATIENCE_SECONDS, updateLocation()).catch(() => undefined);
  const { latitude: lat, longitude: lon } = found?.data ?? {};
  if (!lat || !lon) throw new NoLocation();
  return { lat, lon };
}

/** Some kinds of match have a field of their own. */
function kindOf(type?: string): object {
  if (type === 'withDailyLimit' || type === 'withFilterLimit') return { [type]: true };
  if (type === 'school_match') return { school_name: session.user?.schoolMatchConfig?.school_name };
  return { match_intent_v2: type ?? null };
}

export async function joinRequest(type?: string) {
  const isFlying = Boolean(await session.user?.isFlyingMode());
  const voipToken = await NativeBridge.getVOIPToken();
  const location = await matchLocation(isFlying);
  changeUser({ matchLocation: location });
  return {
    ...location,
    flying_mode: isFlying,
    // Priority is paid for with another message.
    fast: false,
    voip_token: voipToken || undefined,
    is_sandbox: false,
    ...kindOf(type),
  };
}
