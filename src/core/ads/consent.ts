import { getConsentInformation } from '@/platform/ads';
import { canRequestAdsFromUMPConsent, setUMPConsentInformation } from '../session/stored';

/** Asks whether ads may be requested, where the law wants it the member too, and keeps the answer. */
export async function askForConsent(): Promise<boolean> {
  const mayRequestAds = await getConsentInformation();
  await setUMPConsentInformation(mayRequestAds);
  return mayRequestAds;
}

/** The same for whoever wants one now: it is asked only when nobody has answered yet. */
export const mayRequestAds = async () =>
  (await canRequestAdsFromUMPConsent()) ?? (await askForConsent());
