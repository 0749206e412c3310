import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';

/** How many likes a present earns, for whoever sees that beside its price. */
export async function loadGiftLikes(): Promise<void> {
  if (!session.user?.enablePresentTolikesConfig?.enabled) return;
  const { persent_to_likes_level: levels } =
    await ApiClient.sharedInstance().fetchPresentToLikesLevel();
  if (levels?.length) session.presentToLikesLevel = levels;
}
