import type { ChoiceRecord } from '@/core/decorations/LiveReward';
import { getConfigKeyWithFavorLanguages } from '@/core/session/languages';
import type { Region } from '@/core/session/regions';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';

/** The region whose decorations the signed-in member sees; members of other languages have none. */
export const decorationRegion = getConfigKeyWithFavorLanguages;

export const choicePlace = (region: Region, memberId: Id) =>
  liveDatabase.child('radio_user_custom_reward', region, memberId);

/** Lays what the database says over what the session knows. */
export function mergeChoice(region: Region, memberId: Id, choice: unknown): ChoiceRecord {
  const members = session.appLiveCustomReward[region];
  const merged = { ...members?.[memberId], ...(choice as ChoiceRecord | null) };
  session.appLiveCustomReward[region] = { ...members, [memberId]: merged };
  return merged;
}

/** The decorations that the member has chosen to show, as the database has them now. */
export async function getFirebaseLiveCustomRewardSetting(): Promise<ChoiceRecord> {
  const region = decorationRegion();
  const id = session.user?.id;
  if (!region || id === undefined) return {};
  return mergeChoice(region, id, await choicePlace(region, id).read());
}

/** Saves the choice that the session holds. */
export async function setFirebaseLiveCustomRewardSetting(): Promise<void> {
  const region = decorationRegion();
  const id = session.user?.id;
  const choice = region && id !== undefined && session.appLiveCustomReward[region]?.[id];
  if (!choice) throw new Error('The member has chosen no decorations');
  await choicePlace(region, id).set(choice);
}
