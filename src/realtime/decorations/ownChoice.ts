import { rejectAfter } from '@/api/rejectAfter';
import type { ChoiceRecord } from '@/core/decorations/LiveReward';
import { mergeChoices } from '@/core/decorations/mergeChoices';
import { getConfigKeyWithFavorLanguages } from '@/core/session/languages';
import type { Region } from '@/core/session/regions';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';

/** The region whose decorations the signed-in member sees; members of other languages have none. */
export const decorationRegion = getConfigKeyWithFavorLanguages;

export const ownedPlace = (region: Region, memberId: Id) =>
  liveDatabase.child('radio_rewards', region, memberId);
export const choicePlace = (region: Region, memberId: Id) =>
  liveDatabase.child('radio_user_custom_reward', region, memberId);

/** Lays what the database says over what the session knows. */
export function mergeChoice(region: Region, memberId: Id, choice: unknown): void {
  const members = session.appLiveCustomReward[region];
  const merged = mergeChoices(members?.[memberId], choice as ChoiceRecord | null);
  session.appLiveCustomReward[region] = { ...members, [memberId]: merged };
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
 * Saves what the member has chosen anew. Everything else stays as the database has it at that moment, so that no device
 * undoes what was chosen on another one. Members of languages without decorations have nothing to save.
 */
export async function setFirebaseLiveCustomRewardSetting(change: ChoiceRecord): Promise<void> {
  const region = decorationRegion();
  const id = session.user?.id;
  if (!region || id === undefined) return;
  const known = session.appLiveCustomReward[region]?.[id];
  let saved: ChoiceRecord | undefined;
  let isAwaited = true;

  async function write(place: ReturnType<typeof choicePlace>) {
    // What waited for a connection would be written when the member may have thought better of it.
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
