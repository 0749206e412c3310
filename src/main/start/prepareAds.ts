import { askForConsent } from '@/core/ads/consent';
import { InterstitialAds } from '@/core/ads/InterstitialAds';
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';

/** Ads are loaded only with the member's consent. */
export async function prepareAds(): Promise<void> {
  if (!(await askForConsent())) return;
  InterstitialAds.sharedInstance().prepare();
  await RewardedAdManager.sharedInstance().prepare();
}
