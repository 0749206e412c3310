import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { payOnce } from '@/core/payOnce';
import { updateUserClanInfo } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Clan } from '@/models/Clan';
import { Alerts } from '@/ui/dialogs/Alerts';
import { RENAMING_CANS } from './clanRules';
import { changeClan, changeOwnClan, getOwnClan, renewClan } from './ownClan';

/*
 * Changes of the own clan. Each answers whether the service agreed, and only then updates the data here.
 */

const client = () => ApiClient.sharedInstance();
const ownId = () => session.user?.groupConfig?.group_id ?? '';

export async function renameClan(name: string): Promise<boolean> {
  if (name === getOwnClan().clan?.name) return true;
  const { success = false } = await payOnce(client().updateClan, [ownId(), { name }], {
    cans: RENAMING_CANS,
    which: 'name',
    arrive: () => void renewClan(['clan']),
  });
  if (!success) return false;
  changeClan({ name });
  return true;
}

/**
 * Saves a text when its screen has closed, perhaps because the member has left the clan or signed out. The opener of
 * the screen keeps unsaved text.
 */
export async function describeClan(description: string): Promise<boolean> {
  const { clan } = getOwnClan();
  if (!clan || description === (clan.description ?? '')) return true;
  try {
    const { success } = await client().updateClan(ownId(), { description }, 'free');
    if (!success) throw new ServerError({ message: Strings.tryAgainLater });
    changeClan({ description });
    return true;
  } catch (error) {
    Alerts.failure(error);
    return false;
  }
}

export async function nameBadge(text: string): Promise<boolean> {
  const { success } = await client().updateClanBadgeText({ id: ownId(), badge_text: text });
  if (!success) return false;
  const { clan } = getOwnClan();
  const withText = (skin = clan?.skinInfo) => ({
    ...skin,
    group_badge: { ...skin?.group_badge, text },
  });
  changeClan({ badgeText: text, skinInfo: withText() });
  const groupConfig = session.user?.groupConfig;
  if (groupConfig)
    updateUserClanInfo({ ...groupConfig, skin_info: withText(groupConfig.skin_info) });
  return true;
}

export async function sendPicture(path: string): Promise<void> {
  const { asset } = await client().uploadClanAvatar({ group_id: ownId() }, path);
  if (asset) changeClan({ groupPicture: { ...asset, review_status: 'pending' } });
}

/** Raises the clan by one level above the one shown to the member, paid from its treasury. */
export async function raiseClan({ id = 0, levelSkinInfo = {} }: Clan): Promise<boolean> {
  const { level = 0, ...skin } = levelSkinInfo;
  const next = level + 1;
  const { success = false, coin } = await payOnce(client().updateClanLevel, [id, { level: next }], {
    arrive: () => void renewClan(['clan', 'coin']),
  });
  if (!success) return false;
  changeClan({ levelSkinInfo: { ...skin, level: next } });
  if (coin !== undefined) changeOwnClan({ coin });
  void renewClan(['clan']);
  return true;
}

export async function leaveClan(): Promise<boolean> {
  const { success } = await client().leaveClan({
    group_id: ownId(),
    user_id: session.user?.id ?? '',
  });
  if (!success) return false;
  updateUserClanInfo({ ...session.user?.groupConfig, group_id: null, apply_group_ids: [] });
  return true;
}

export async function removeMember(user_id: number): Promise<boolean> {
  return Boolean((await client().leaveClan({ group_id: ownId(), user_id })).success);
}

/** Accepts or rejects a request to join, which ends it either way. */
export async function settleRequest(user_id: number, isWelcome: boolean): Promise<boolean> {
  const request = { group_id: ownId(), user_id };
  const { success } = isWelcome
    ? await client().approveClanMember(request)
    : await client().rejectClanMember(request);
  if (!success) return false;
  changeOwnClan({
    applyMembers: getOwnClan().applyMembers.filter(({ id }) => id !== user_id),
  });
  return true;
}
