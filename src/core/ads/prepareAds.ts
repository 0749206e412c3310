import { askForConsent } from './consent';
import { InterstitialAds } from './InterstitialAds';
import { RewardedAdManager } from './RewardedAdManager';

/** Ads are loaded only with the member's consent. */
export async function prepareAds(): Promise<void> {
  if (!(await askForConsent())) return;
  InterstitialAds.sharedInstance().prepare();
  await RewardedAdManager.sharedInstance().prepare();
}
