/*
 * Stands in for an ad network in the browser: interstitials become plain alerts and rewarded
 * videos become countdowns. `load` must come before `show`, as the two share `videos`, keyed by
 * unit id, and each showing uses up what was loaded.
 */
import { alert } from '../alerts';
import { advertisement, close } from '../lang/said';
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
    // `ready` is never emptied, so a unit prepared once can be shown repeatedly; showing any other
    // is merely recorded.
    if (ready.has(unitId)) alert(advertisement(), unitId, [{ text: close() }]);
  },
};

const videos = new Map<string, { seconds: number; user_id: string }>();

/** The local backend plays the ad network: it returns the length of the next video, or none. */
export const rewardedVideos: RewardedVideos = {
  async load(unitId, user_id) {
    const { seconds } = await (await fetch(`/ads/video?user_id=${user_id}`)).json();
    // A length of 0 counts as no video too.
    if (!seconds) throw new Error('There is no video.');
    videos.set(unitId, { seconds, user_id });
  },
  async show(unitId) {
    record('ads', 'showVideo', unitId);
    const video = videos.get(unitId);
    // Taken out before it plays, so a second `show` without another `load` rejects.
    videos.delete(unitId);
    if (!video) throw new Error('There is no video.');
    const { seconds, user_id } = video;
    const isWatched = await playVideo(seconds);
    const body = JSON.stringify({ user_id });
    if (isWatched) await fetch('/ads/watched', { method: 'POST', body });
    return isWatched;
  },
};

export const getConsentInformation = async (): Promise<boolean> => true;
