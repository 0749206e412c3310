import mobileAds, { AdEventType, AdsConsent, InterstitialAd } from 'react-native-google-mobile-ads';
import type { InterstitialAds } from './types';

const ready = new Map<string, InterstitialAd>();

function prepare(unitId: string) {
  const ad = InterstitialAd.createForAdRequest(unitId);
  ad.addAdEventListener(AdEventType.LOADED, () => ready.set(unitId, ad));
  // An ad can be shown once; the next moment finds a new one.
  ad.addAdEventListener(AdEventType.CLOSED, () => prepare(unitId));
  ad.load();
}

export const interstitialAds: InterstitialAds = {
  prepareAds(unitIds) {
    const prepareAll = () => unitIds.forEach(prepare);
    mobileAds()
      .initialize()
      .then(prepareAll, () => {});
  },
  show(unitId) {
    const ad = ready.get(unitId);
    ready.delete(unitId);
    ad?.show().catch(() => prepare(unitId));
  },
};

/** Whether ads may be asked for; where the law wants it, the member is asked first. */
export async function getConsentInformation(): Promise<boolean> {
  // Without a connection the member's earlier answer holds.
  const consent = await AdsConsent.gatherConsent().catch(() => AdsConsent.getConsentInfo());
  return consent.canRequestAds;
}
