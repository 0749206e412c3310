import { isIOS } from '@/platform/os';
import { currentPosition } from '@/platform/position';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { setAsyncStorageItem } from './keep';

interface StoredPosition {
  latitude?: number;
  longitude?: number;
  [field: string]: unknown;
}

/** Failures that callers tell apart, by what the phone's message contains. The first that fits counts. */
const failures: readonly [errcode: number, content: string][] = isIOS
  ? [
      [1, 'Unable to retrieve location.'],
      [-1, 'User denied access to location services.'],
    ]
  : [
      [-1, 'GOOGLE_PLAY_UNAVAILABLE'],
      [-1, 'PERMISSION_DENIED'],
      [-1, 'CONNECTION_FAILED'],
      [-1, 'TIME_OUT'],
    ];

interface LocationResult {
  /** 0 found; 1 the member may set the position by hand; -1 the phone or the member refused; -2 unknown. */
  errcode: number;
  message: string;
  content?: string;
  /** The new position, after a failure the one before. */
  data: StoredPosition;
}

const options = isIOS
  ? { highAccuracy: true, timeout: 60_000, maximumAge: 1000 }
  : { highAccuracy: false, timeout: 60_000 };

async function storedPosition(): Promise<StoredPosition> {
  try {
    return JSON.parse((await storage.get(Constants.LOCATION_KEY)) ?? '{}');
  } catch {
    return {};
  }
}

/** Looks where the phone is and keeps it. Never fails: the result tells what went wrong. */
export async function updateLocation(): Promise<LocationResult> {
  try {
    const { latitude, longitude } = (await currentPosition(options)).coords;
    const data = { ...(await storedPosition()), latitude, longitude };
    setAsyncStorageItem(Constants.LOCATION_KEY, data);
    return { errcode: 0, message: 'ok', data };
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    const [errcode, content] = failures.find(([, part]) => message.includes(part)) ?? [
      -2,
      'Unknown',
    ];
    return {
      errcode,
      message: errcode === -2 ? content : message,
      content,
      data: await storedPosition(),
    };
  }
}

/** The position that was last found, as the server's lists take it. */
export async function fetchLocation(): Promise<{ lat?: number; lon?: number }> {
  const { latitude, longitude } = await storedPosition();
  return { lat: latitude, lon: longitude };
}
