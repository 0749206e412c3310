import { Constants } from '@/core/Constants';
import { session } from '@/core/session/state';
import { storage } from '@/platform/storage';

/** After a membership has ended, its banner is shown again. */
export async function removeBannerKey(): Promise<void> {
  const { is_star_premium, is_premium } = session.user?.membership ?? {};
  if (!is_star_premium && !is_premium) await storage.remove(Constants.STAR_BANNER_KEY);
}
