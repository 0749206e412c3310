import mobileAds, {
  AdEventType,
  AdsConsent,
  InterstitialAd,
  RewardedAd,
  RewardedAdEventType,
} from 'react-native-google-mobile-ads';
import type { InterstitialAds, RewardedVideos } from './types';

const ads = new Map<string, InterstitialAd>();

function prepare(unitId: string) {
  const ad = ads.get(unitId) ?? InterstitialAd.createForAdRequest(unitId);
  // Each ad can be shown once: then the next one is loaded.
  if (!ads.has(unitId)) ad.addAdEventListener(AdEventType.CLOSED, () => ad.load());
  ads.set(unitId, ad);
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
    const ad = ads.get(unitId);
    // A missing or expired ad is loaded again.
    if (ad?.loaded) ad.show().catch(() => ad.load());
    else ad?.load();
  },
};

const videos = new Map<string, RewardedAd>();
/** Some videos report the reward only after closing. */
const LATE_MS = 1_000;

export const rewardedVideos: RewardedVideos = {
  async load(unitId, userId) {
    await mobileAds().initialize();
    const serverSideVerificationOptions = { userId };
    const video = RewardedAd.createForAdRequest(unitId, { serverSideVerificationOptions });
    await new Promise<void>((resolve, reject) => {
      video.addAdEventListener(RewardedAdEventType.LOADED, () => resolve());
      video.addAdEventListener(AdEventType.ERROR, reject);
      video.load();
    });
    videos.set(unitId, video);
  },
  show: (unitId) =>
    new Promise((resolve, reject) => {
      const video = videos.get(unitId);
      videos.delete(unitId);
      if (!video) return reject(new Error('There is no video.'));
      video.addAdEventListener(RewardedAdEventType.EARNED_REWARD, () => resolve(true));
      video.addAdEventListener(AdEventType.CLOSED, () => setTimeout(resolve, LATE_MS, false));
      video.addAdEventListener(AdEventType.ERROR, reject);
      video.show().catch(reject);
    }),
};

/** Whether ads may be asked for; where the law wants it, the member is asked first. */
export async function getConsentInformation(): Promise<boolean> {
  // Without a connection the member's earlier answer holds.
  const consent = await AdsConsent.gatherConsent().catch(() => AdsConsent.getConsentInfo());
  return consent.canRequestAds;
}
