import { rejectAfter } from '@/api/rejectAfter';
import type { ChoiceRecord } from '@/core/decorations/LiveReward';
import { mergeChoices } from '@/core/decorations/mergeChoices';
import { quietly } from '@/core/quietly';
import { getConfigKeyWithFavorLanguages } from '@/core/session/languages';
import type { Region } from '@/core/session/regions';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';

/** The region of the member's decorations; some languages have none. */
export const decorationRegion = getConfigKeyWithFavorLanguages;

export const ownedPlace = (region: Region, memberId: Id) =>
  liveDatabase.child('radio_rewards', region, memberId);
export const choicePlace = (region: Region, memberId: Id) =>
  liveDatabase.child('radio_user_custom_reward', region, memberId);

/** Merges the database's choice into the session. */
export function mergeChoice(region: Region, memberId: Id, choice: unknown): void {
  const members = session.appLiveCustomReward[region];
  const merged = mergeChoices(members?.[memberId], choice as ChoiceRecord | null);
  session.appLiveCustomReward[region] = { ...members, [memberId]: merged };
}

/**
 * Stores what the member wears without having chosen it. The app picks that on each phone by itself, and others know
 * only what is stored.
 */
export function shareDefaults(region: Region, memberId: Id, stored: unknown): void {
  const worn = Object.entries(session.appLiveCustomReward[region]?.[memberId] ?? {});
  const isUnknown = worn.some(
    ([kind, choice]) => [choice].flat().some(Boolean) && !(kind in Object(stored)),
  );
  if (isUnknown) quietly(() => setFirebaseLiveCustomRewardSetting({}));
}

const PATIENCE_SECONDS = 5;

const connected = () =>
  new Promise<void>((resolve) => {
    const stop = liveDatabase.child('.info/connected').listen((isConnected) => {
      if (!isConnected) return;
      stop();
      resolve();
    });
  });

/**
 * Saves the changed choice. Everything else keeps the database's current value, so that no device undoes a choice of
 * another one. Does nothing for languages without decorations.
 */
export async function setFirebaseLiveCustomRewardSetting(change: ChoiceRecord): Promise<void> {
  const region = decorationRegion();
  const id = session.user?.id;
  if (!region || id === undefined) return;
  const known = session.appLiveCustomReward[region]?.[id];
  let saved: ChoiceRecord | undefined;
  let isAwaited = true;

  async function write(place: ReturnType<typeof choicePlace>) {
    // An offline write would be sent later, when the member may have changed their mind.
    await connected();
    await place.change<ChoiceRecord>((stored) => {
      if (!isAwaited) return undefined;
      saved = mergeChoices(mergeChoices(known, stored), change);
      return saved;
    });
  }
  try {
    await rejectAfter(PATIENCE_SECONDS, write(choicePlace(region, id)));
  } finally {
    isAwaited = false;
  }
  mergeChoice(region, id, saved);
}
