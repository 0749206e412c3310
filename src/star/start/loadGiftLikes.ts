/*
 * Fetches the levels that turn a present into likes and puts them in the session, two seconds
 * after the start and only if the member's config enables it.
 */
import { ApiClient } from '@/api/ApiClient';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';

const CALM_MS = 2_000;

async function load(): Promise<void> {
  const { persent_to_likes_level: levels } =
    await ApiClient.sharedInstance().fetchPresentToLikesLevel();
  // An empty answer leaves the levels that the session already has.
  if (levels?.length) session.presentToLikesLevel = levels;
}

/** Loads the likes for each present, which are shown beside its price. */
export function loadGiftLikes(screen: MainScreen): void {
  if (session.user?.enablePresentTolikesConfig?.enabled) screen.after(CALM_MS, () => quietly(load));
}
