import { getConsentInformation } from '@/platform/ads';
import { EventBus } from '../EventBus';
import { canRequestAdsFromUMPConsent, setUMPConsentInformation } from '../session/stored';

declare module '../EventBus' {
  interface Events {
    /** Whether ads may be requested is known from now on. */
    AdConsentKnown: boolean;
  }
}

/** Asks whether ads may be requested, where the law wants it the member too, and keeps the answer. */
export async function askForConsent(): Promise<boolean> {
  const mayRequestAds = await getConsentInformation();
  await setUMPConsentInformation(mayRequestAds);
  EventBus.emit('AdConsentKnown', mayRequestAds);
  return mayRequestAds;
}

/** Whether ads may be requested now. The member is asked only if they have not answered yet. */
export const mayRequestAds = async () =>
  (await canRequestAdsFromUMPConsent()) ?? (await askForConsent());
