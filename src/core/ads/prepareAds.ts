import { getConsentInformation } from '@/platform/ads';
import { setUMPConsentInformation } from '../session/stored';
import { InterstitialAds } from './InterstitialAds';
import { RewardedAdManager } from './RewardedAdManager';

/** Ads are loaded only with the member's consent. */
export async function prepareAds(): Promise<void> {
  const mayRequestAds = await getConsentInformation();
  await setUMPConsentInformation(mayRequestAds);
  if (!mayRequestAds) return;
  InterstitialAds.sharedInstance().prepare();
  await RewardedAdManager.sharedInstance().prepare();
}
