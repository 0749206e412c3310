import { ApiClient } from '@/api/ApiClient';
import { RewardedAdManager } from '@/core/ads/RewardedAdManager';
import { forgetAtLogout } from '@/core/session/forget';
import { updateUserCoin } from '@/core/session/member';

/** Cans for a favour. They come before it is done. */
export async function claimFavour(type: string, text?: string): Promise<void> {
  const { coin } = await ApiClient.sharedInstance().reward({
    type,
    ...(text !== undefined && { text }),
  });
  if (coin !== undefined) updateUserCoin(coin);
}

/** Rewards of watched videos that could not be fetched. The next press claims them without another video. */
const owed = new Set<string>();
forgetAtLogout(() => owed.clear());

/** Plays a video and then claims its reward. Answers whether there was one: it may have been closed early. */
export async function earnByVideo(
  reward: string,
  unit: string,
  claim: () => Promise<void>,
): Promise<boolean> {
  if (!owed.has(reward) && !(await RewardedAdManager.sharedInstance().show(unit))) return false;
  owed.add(reward);
  await claim();
  owed.delete(reward);
  return true;
}
