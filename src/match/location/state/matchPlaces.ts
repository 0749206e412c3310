import { Constants } from '@/core/Constants';
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { fetchLocation, updateLocation } from '@/core/location';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { AdvancedFilter } from '@/core/tracking/TrackingEvents';
import { storage } from '@/platform/storage';
import { infoOf } from '@/ui/places/infoOf';
import type { NamedPlace } from '@/ui/places/NamedPlace';
import { recommendedPlaces } from './recommendedPlaces';

const KEPT = 5;

interface MatchPlaces {
  /** The phone's place, if it is known. */
  own?: NamedPlace;
  /** The phone did not tell its place. */
  isLost?: boolean;
  /** The places picked on the map, the newest first. */
  picked: readonly NamedPlace[];
  /** The index of the chosen one; without it, the phone's place. */
  chosen?: number;
}

/** The places for matches. A copy is in the device's storage, where each search reads it. */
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

const isPlace = (entry: unknown): entry is NamedPlace =>
  Number.isFinite(Object(entry).lat) && Number.isFinite(Object(entry).lon);

async function loadPicked(): Promise<readonly NamedPlace[]> {
  const history = await stored(Constants.LOCATION_HISTORY);
  if (Array.isArray(history)) return history.filter(isPlace);
  const recommended = recommendedPlaces();
  if (recommended.length) setAsyncStorageItem(Constants.LOCATION_HISTORY, recommended);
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
forgetAtLogout(() => {
  loading = undefined;
  matchPlaces.set({ picked: [] });
});

/** Loads the stored places once; later changes here update them. */
export function loadMatchPlaces(): Promise<void> {
  nameOwnPlace();
  loading ??= load();
  return loading;
}

/** Looks for the phone's place. Completes with whether it was found; the name follows. */
export async function findOwnPlace(): Promise<boolean> {
  const { errcode } = await updateLocation();
  nameOwnPlace();
  return errcode === 0;
}

async function nameOwnPlace() {
  const { lat, lon } = await fetchLocation();
  const { own } = matchPlaces.get();
  change({ isLost: !lat || !lon });
  // A missing name is requested again.
  if (!lat || !lon || (own?.lat === lat && own.lon === lon && own.info?.country)) return;
  const place = { lat, lon };
  // Keeps the old name until the new one is known: mostly it is the same.
  change({ own: { ...place, info: own?.info } });
  const info = await infoOf(place);
  const now = matchPlaces.get().own;
  if (now?.lat === lat && now.lon === lon) change({ own: { ...place, info } });
}

function beginAt(chosen?: number): Promise<unknown> {
  change({ chosen });
  const flyingMode = chosen !== undefined;
  // The place itself is private, and not reported.
  EventTracker.trackEvent(AdvancedFilter.ChangeLocation, { flyingMode });
  return Promise.resolve(session.user?.enableFlyingMode(flyingMode));
}

export const chooseOwnPlace = () => beginAt();

/** Lets matches begin at an earlier picked place. */
export function choosePicked(index: number): Promise<unknown> {
  const place = matchPlaces.get().picked[index];
  if (!place) return Promise.resolve();
  // Both are stored in the order of the presses, so that they still belong together after several.
  const written = setAsyncStorageItem(Constants.MATCH_LOCATION_KEY, {
    match_latitude: place.lat,
    match_longitude: place.lon,
    index,
  });
  return Promise.all([written, beginAt(index)]);
}

/** Adds a new place and chooses it. The oldest one is dropped. */
export function pickPlace(place: NamedPlace): Promise<unknown> {
  const picked = [place, ...matchPlaces.get().picked].slice(0, KEPT);
  change({ picked });
  return Promise.all([setAsyncStorageItem(Constants.LOCATION_HISTORY, picked), choosePicked(0)]);
}
