import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { givenOnce } from '@/core/mainScreen/givenOnce';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { isInTW } from '@/core/session/languages';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

const DUE = Constants.FIRST_BUY_VIP_PREMIUMAURIX;

/** After the first membership a member in Taiwan gets cans. They stay due until the service has given them. */
export const giveFreeCans = givenOnce(
  async () => {
    if (!isInTW() || (await storage.get(DUE)) !== 'true') return undefined;
    const { success, amount = 0 } = await ApiClient.sharedInstance().freeCansToNewSubscriber();
    if (!success) return undefined;
    await storage.set(DUE, 'false');
    quietly(refreshUserCoin);
    return { amount };
  },
  async ({ amount }, { navigator }) => (await catalog()).getFreeCansDialog(navigator, amount),
);
