/*
 * Asks the browser once for the position and turns its numeric error code into the failure format
 * of the phones.
 */
import { positionFailure } from './positionFailure';
import type { Position, PositionOptions } from './types';

/** The reasons, indexed by the browser's error code. */
const reasons = [undefined, 'denied', 'unavailable', 'timeout'] as const;

/**
 * Code 3 rejects as 'timeout', for example; one without an entry counts as 'unavailable'.
 */
export const currentPosition = ({
  highAccuracy: enableHighAccuracy,
  timeout = 60_000,
  maximumAge,
}: PositionOptions = {}): Promise<Position> =>
  new Promise((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(
      resolve,
      ({ code }) => reject(positionFailure(reasons[code] ?? 'unavailable')),
      { enableHighAccuracy, timeout, maximumAge },
    ),
  );
