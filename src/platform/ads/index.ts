import mobileAds, {
  AdEventType,
  AdsConsent,
  InterstitialAd,
  RewardedAd,
  RewardedAdEventType,
} from 'react-native-google-mobile-ads';
import type { InterstitialAds, RewardedVideos } from './types';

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

const videos = new Map<string, RewardedAd>();
/** Some videos tell of the reward only after they have closed. */
const LATE_MS = 1_000;

export const rewardedVideos: RewardedVideos = {
  async load(unitId) {
    await mobileAds().initialize();
    const video = RewardedAd.createForAdRequest(unitId);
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
