/*
 * Checks the permission, then lets a search for the position race against a time limit.
 */
import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';
import { isIOS } from '../os';
import { positionFailure } from './positionFailure';
import type { Position, PositionOptions } from './types';

/** Finds the phone's position once. An iPhone asks for the permission itself, Android fails without it. */
export async function currentPosition({
  highAccuracy = false,
  timeout = 60_000,
  maximumAge = 0,
}: PositionOptions = {}): Promise<Position> {
  const { granted } = await (isIOS
    ? requestForegroundPermissionsAsync()
    : getForegroundPermissionsAsync());
  if (!granted) throw positionFailure('denied');

  // The clock starts after the permission is settled, so the member's time to answer doesn't
  // count.
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, reject) => {
    timer = setTimeout(() => reject(positionFailure('timeout')), timeout);
  });
  const accuracy = highAccuracy ? Accuracy.High : Accuracy.Balanced;
  const search = async () => {
    // With a `maximumAge` of 0, or when no recent position is known, a new one is measured.
    const earlier = maximumAge > 0 && (await getLastKnownPositionAsync({ maxAge: maximumAge }));
    return earlier || getCurrentPositionAsync({ accuracy });
  };
  try {
    // Converted here and not after the race, so that a timeout keeps its own reason.
    const found = search().catch(() => Promise.reject(positionFailure('unavailable')));
    return await Promise.race([found, tooLate]);
  } finally {
    // This stops only the timer; a search that came too late runs on unheard.
    clearTimeout(timer);
  }
}
