import { alert } from '../alerts';
import { record } from '../recorder';
import { playVideo } from './playVideo';
import type { InterstitialAds, RewardedVideos } from './types';

const ready = new Set<string>();

export const interstitialAds: InterstitialAds = {
  prepareAds(unitIds) {
    record('ads', 'prepareAds', unitIds);
    for (const unitId of unitIds) ready.add(unitId);
  },
  show(unitId) {
    record('ads', 'show', unitId);
    if (ready.has(unitId)) alert('Advertisement', unitId, [{ text: 'Close' }]);
  },
};

const videos = new Map<string, number>();

/** The local backend plays the network: it says how long the next video is, or has none. */
export const rewardedVideos: RewardedVideos = {
  async load(unitId) {
    const { seconds } = await (await fetch('/ads/video')).json();
    if (!seconds) throw new Error('There is no video.');
    videos.set(unitId, seconds);
  },
  async show(unitId) {
    record('ads', 'showVideo', unitId);
    const seconds = videos.get(unitId);
    videos.delete(unitId);
    if (!seconds) throw new Error('There is no video.');
    return playVideo(seconds);
  },
};

export const getConsentInformation = async (): Promise<boolean> => true;
