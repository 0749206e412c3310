import { getIsSpotlightActive } from '@/core/session/spotlight';
import { session } from '@/core/session/state';

/**
 * The way in which a list is hidden from members without the membership: completely, or every row but the first. It
 * depends only on the member's record, so a purchase removes it at once.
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
