import { getConsentInformation } from '@/platform/ads';
import { setUMPConsentInformation } from '../session/stored';
import { InterstitialAds } from './InterstitialAds';

/** Ads are loaded only with the member's consent. */
export async function prepareAds(): Promise<void> {
  const mayRequestAds = await getConsentInformation();
  if (mayRequestAds) InterstitialAds.sharedInstance().prepare();
  await setUMPConsentInformation(mayRequestAds);
}
