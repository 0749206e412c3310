import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { isInTW } from '@/core/session/languages';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** After the first membership a member in Taiwan gets cans. Answers whether this was the time for it. */
export async function giveFreeCans(navigator: Navigator): Promise<boolean> {
  const key = Constants.FIRST_BUY_VIP_PREMIUMAURIX;
  if (!isInTW() || (await storage.get(key)) !== 'true') return false;
  await storage.set(key, 'false');
  const { success, amount = 0 } = await ApiClient.sharedInstance().freeCansToNewSubscriber();
  if (success) (await catalog()).getFreeCansDialog(navigator, amount);
  return true;
}
