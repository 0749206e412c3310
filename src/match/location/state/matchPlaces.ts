import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { fetchLocation, updateLocation } from '@/core/location';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { AdvancedFilter } from '@/core/tracking/TrackingEvents';
import { storage } from '@/platform/storage';
import { infoOf } from './infoOf';
import type { MatchPlace } from './MatchPlace';
import { recommendedPlaces } from './recommendedPlaces';

const HISTORY_KEY = 'LOCATION_HISTORY';
const KEPT = 5;

interface MatchPlaces {
  /** Where the phone is, as far as it tells. */
  own?: MatchPlace;
  /** It was asked, and doesn't tell. */
  isLost?: boolean;
  /** What the member has picked on the map, the newest first. */
  picked: readonly MatchPlace[];
  /** Which of them matches begin at; without one, where the phone is. */
  chosen?: number;
}

/** Where the member's matches begin. The same stands in the device's storage, where each search reads it. */
export const matchPlaces = createStore<MatchPlaces>({ picked: [] });

const change = (fields: Partial<MatchPlaces>) =>
  matchPlaces.set({ ...matchPlaces.get(), ...fields });

async function stored(key: string): Promise<unknown> {
  try {
    return JSON.parse((await storage.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

const isPlace = (entry: unknown): entry is MatchPlace =>
  Number.isFinite(Object(entry).lat) && Number.isFinite(Object(entry).lon);

async function loadPicked(): Promise<readonly MatchPlace[]> {
  const history = await stored(HISTORY_KEY);
  if (Array.isArray(history)) return history.filter(isPlace);
  const recommended = recommendedPlaces();
  if (recommended.length) setAsyncStorageItem(HISTORY_KEY, recommended);
  return recommended;
}

async function load(): Promise<void> {
  const [picked, isElsewhere, place] = await Promise.all([
    loadPicked(),
    session.user?.isFlyingMode(),
    stored(Constants.MATCH_LOCATION_KEY),
  ]);
  change({ picked, chosen: isElsewhere ? Number(Object(place).index ?? 0) : undefined });
}

let loading: Promise<void> | undefined;

/** Reads once what the device has kept; from then on it follows what is chosen here. */
export function loadMatchPlaces(): Promise<void> {
  nameOwnPlace();
  loading ??= load();
  return loading;
}

/** Looks where the phone is. Completes with whether it tells; the place's name follows. */
export async function findOwnPlace(): Promise<boolean> {
  const { errcode } = await updateLocation();
  nameOwnPlace();
  return errcode === 0;
}

async function nameOwnPlace() {
  const { lat, lon } = await fetchLocation();
  const { own } = matchPlaces.get();
  change({ isLost: !lat || !lon });
  // A name that could not be had is asked for again.
  if (!lat || !lon || (own?.lat === lat && own.lon === lon && own.info?.country)) return;
  const place = { lat, lon };
  // The old name stands until the new one is known: mostly it is the same.
  change({ own: { ...place, info: own?.info } });
  const info = await infoOf(place);
  const now = matchPlaces.get().own;
  if (now?.lat === lat && now.lon === lon) change({ own: { ...place, info } });
}

function beginAt(chosen?: number): Promise<unknown> {
  change({ chosen });
  const flyingMode = chosen !== undefined;
  // Which place it is stays the member's own affair.
  EventTracker.trackEvent(AdvancedFilter.ChangeLocation, { flyingMode });
  return Promise.resolve(session.user?.enableFlyingMode(flyingMode));
}

/** Matches begin where the phone is. */
export const chooseOwnPlace = () => beginAt();

/** Matches begin at a place that was picked before. */
export function choosePicked(index: number): Promise<unknown> {
  const place = matchPlaces.get().picked[index];
  if (!place) return Promise.resolve();
  // Both are written in the order of the presses, so that what is read last fits what was pressed last.
  const written = setAsyncStorageItem(Constants.MATCH_LOCATION_KEY, {
    match_latitude: place.lat,
    match_longitude: place.lon,
    index,
  });
  return Promise.all([written, beginAt(index)]);
}

/** Matches begin at a new place. The oldest one is forgotten for it. */
export function pickPlace(place: MatchPlace): Promise<unknown> {
  const picked = [place, ...matchPlaces.get().picked].slice(0, KEPT);
  change({ picked });
  return Promise.all([setAsyncStorageItem(HISTORY_KEY, picked), choosePicked(0)]);
}
