import { MINUTE } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';
import { rewardedVideos } from '@/platform/ads';
import { isIOS } from '@/platform/os';
import { runningTime } from '@/platform/runningTime';
import { SpokenError } from '@/platform/SpokenError';
import { quietly } from '../quietly';
import { forgetAtLogout } from '../session/forget';
import { session } from '../session/state';
import { settings } from '../settings';
import { mayRequestAds } from './consent';

/** The places that have videos of their own, by the ad network's ids. */
export const VideoUnit = {
  /** What the service offers day by day. */
  Rewards: isIOS ? settings.AD_UNIT_REWARDS_IOS : settings.AD_UNIT_REWARDS_ANDROID,
  /** The list of free cans. */
  FreeCans: isIOS ? settings.AD_UNIT_FREE_CANS_IOS : settings.AD_UNIT_FREE_CANS_ANDROID,
} as const;

/** The network plays no video that was fetched an hour ago. */
const FRESH_MS = 50 * MINUTE;

/** What was fetched, or is on its way, and since when. */
const fetched = new Map<string, { since: number; video: Promise<void> }>();
// The next member's videos are their own.
forgetAtLogout(() => fetched.clear());
let isPlaying = false;

function fetchVideo(unit: string): Promise<void> {
  const last = fetched.get(unit);
  if (last && runningTime() - last.since < FRESH_MS) return last.video;
  const video = (async () => {
    if (!(await mayRequestAds())) throw new Error('No consent to ads.');
    await rewardedVideos.load(unit, String(session.user?.id));
  })();
  const own = { since: runningTime(), video };
  fetched.set(unit, own);
  video.catch(() => fetched.get(unit) === own && fetched.delete(unit));
  return video;
}

const manager = {
  /** Fetches a video before somebody asks for it. Fails when there is none. */
  prepare: (unit: string = VideoUnit.Rewards) => fetchVideo(unit),

  /**
   * Plays a video. Tells whoever has opened it, and nobody else, whether it was watched long enough for the reward. While
   * one plays, another press opens none. Fails in the member's words.
   */
  async show(unit: string = VideoUnit.Rewards): Promise<boolean> {
    if (isPlaying) return false;
    isPlaying = true;
    try {
      await fetchVideo(unit);
      return await rewardedVideos.show(unit);
    } catch {
      throw new SpokenError(Strings.noVideo);
    } finally {
      isPlaying = false;
      fetched.delete(unit);
      quietly(() => fetchVideo(unit));
    }
  },
};

/** The one owner of the videos that bring a reward. */
export const RewardedAdManager = { sharedInstance: () => manager };
