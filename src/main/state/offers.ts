/*
 * Prepares what members are offered outside a purchase: ads follow the consent, the banner's
 * stored key follows the membership, and a partner from the event is told in a dialog. The
 * functions share no state and can run in any order.
 */
import { ApiClient } from '@/api/ApiClient';
import { InterstitialAds } from '@/core/ads/InterstitialAds';
import { Constants } from '@/core/Constants';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { changeTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { setUMPConsentInformation } from '@/core/session/stored';
import { Strings } from '@/i18n/Strings';
import { getConsentInformation } from '@/platform/ads';
import { storage } from '@/platform/storage';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Ads are loaded only with the member's consent. */
export async function prepareAds(): Promise<void> {
  const mayRequestAds = await getConsentInformation();
  if (mayRequestAds) InterstitialAds.sharedInstance().prepare();
  // The answer is stored in either case, a refusal too.
  await setUMPConsentInformation(mayRequestAds);
}

/** Whoever pays no more sees the offer of the star list again. */
export async function removeBannerKey(): Promise<void> {
  // Without a user both flags are undefined, so the key is removed then as well.
  const { is_star_premium, is_premium } = session.user?.membership ?? {};
  if (!is_star_premium && !is_premium) await storage.remove(Constants.STAR_BANNER_KEY);
}

/** Tells once of each partner that the prom event has found. */
export async function checkPromMatch({ navigator }: MainScreen): Promise<void> {
  if (!session.user?.promEnroll) return;
  const known = await storage.get(Constants.PROM_MATE_ID_KEY);
  const { mate_id } = await ApiClient.sharedInstance().checkPromMatch();
  // Ids are compared as text, the form they are stored in: a `mate_id` of 42 matches a stored "42"
  // and ends here.
  if (!mate_id || String(mate_id) === known) return;
  // Stored before the dialog opens, so that a later call finds the id known.
  await storage.set(Constants.PROM_MATE_ID_KEY, String(mate_id));
  (await catalog()).promMatch(
    [
      { text: Strings.promMatchDialog_cancel },
      { text: Strings.promMatchDialog_cta, onPress: () => changeTab('message') },
    ],
    navigator,
  );
}
