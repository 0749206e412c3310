import { ApiClient } from '@/api/ApiClient';
import { consumeUserCoin, updateUserClanInfo } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { RENAMING_CANS } from './clanRules';
import { changeClan, changeOwnClan, getOwnClan, renewClan } from './ownClan';

/*
 * What is done to the own clan. Each answers whether the service has agreed; only then is anything else here.
 */

const client = () => ApiClient.sharedInstance();
const ownId = () => session.user?.groupConfig?.group_id ?? '';

export async function renameClan(name: string): Promise<boolean> {
  const { success } = await client().updateClan(ownId(), { name });
  if (!success) return false;
  changeClan({ name });
  consumeUserCoin(RENAMING_CANS);
  return true;
}

/** The text comes from a screen that has closed by now. */
export async function describeClan(description: string): Promise<void> {
  try {
    const { success } = await client().updateClan(ownId(), { description });
    if (!success) throw new Error(Strings.tryAgainLater);
    changeClan({ description });
  } catch (error) {
    Alerts.failure(error);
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

/** The clan rises by one level, paid from its treasury. */
export async function raiseClan(): Promise<boolean> {
  const { clan } = getOwnClan();
  if (!clan?.id) return false;
  const { success, coin } = await client().updateClanLevel(clan.id);
  if (!success) return false;
  const { level = 0, ...skin } = clan.levelSkinInfo ?? {};
  // At once, so that another press never buys the level after it unseen.
  changeClan({ levelSkinInfo: { ...skin, level: level + 1 } });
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

/** Lets somebody in, or not. Either way the request is settled. */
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
