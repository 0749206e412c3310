/*
 * Joins two steps through givenOnce: the first claims the cans and returns their amount, or
 * undefined if there is nothing to tell, and the second shows that amount.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { givenOnce } from '@/core/mainScreen/givenOnce';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { isInTW } from '@/core/session/languages';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const DUE = Constants.FIRST_BUY_VIP_PREMIUMAURIX;

/** Gives members in Taiwan cans after their first membership, and tries again until the service has done it. */
export const giveFreeCans = givenOnce(
  async () => {
    if (!isInTW() || (await storage.get(DUE)) !== 'true') return undefined;
    const { success, amount = 0 } = await ApiClient.sharedInstance().freeCansToNewSubscriber();
    if (!success) return undefined;
    // Cleared only after success, so a rejected or declined request leaves the gift due for the
    // next run.
    await storage.set(DUE, 'false');
    quietly(refreshUserCoin);
    return { amount };
  },
  async ({ amount }, { navigator }) => (await catalog()).getFreeCansDialog(navigator, amount),
);
