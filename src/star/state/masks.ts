import { getIsSpotlightActive } from '@/core/session/spotlight';
import { session } from '@/core/session/state';

/**
 * What hides a list from whoever may not see it yet: a layer over the whole list, or every row but the first made
 * unreadable. It follows from the member's record alone, so that it goes with the purchase and stays away.
 */
export function maskOf(contentType?: string): 'list' | 'rows' | undefined {
  const { user } = session;
  if (!user || user.membership?.is_star_premium) return undefined;
  const isMasked =
    contentType === 'starNearby'
      ? user.starNearbyConfig?.is_blurred
      : contentType === 'whoViewsU' && !getIsSpotlightActive();
  if (!isMasked) return undefined;
  return user.enableNearbyVisitorListShowRealInfo?.enable ? 'rows' : 'list';
}
