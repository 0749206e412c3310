import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { renewUser } from '@/core/renewUser';
import { consumeUserCoin } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Alerts } from '@/ui/dialogs/Alerts';
import { FOUNDING_CANS } from './clanRules';
import { sendPicture } from './lead';

interface NewClan {
  name: string;
  description: string;
  /** The address of its picture on this phone. */
  image: string;
}

const hasClan = () => Boolean(session.user?.groupConfig?.group_id);

/**
 * Founds a clan, then brings its picture, which needs the clan's id. Answers whether there is one: after a lost answer
 * the own record tells.
 */
export async function foundClan(clan: NewClan): Promise<boolean> {
  let lost: unknown;
  const isAgreed = await ApiClient.sharedInstance()
    .createClanGroups(clan)
    .catch((error: unknown) => {
      if (isRefusal(error)) throw error;
      lost = error;
    });
  if (!isAgreed && !lost) return false;
  if (isAgreed) consumeUserCoin(FOUNDING_CANS);
  await renewUser(['groupConfig', 'coin']).catch(() => {});
  if (lost && !hasClan()) throw lost;
  if (hasClan()) await sendPicture(clan.image).catch(Alerts.failure);
  return true;
}
