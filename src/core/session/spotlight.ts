import { serviceNow } from '@/core/time/serviceClock';
import { RemoteConfigManager } from '../RemoteConfigManager';
import { updateSpotlightConfigInfo } from './member';
import { session } from './state';

/** For a while the member stands where everybody sees them. Whether they can buy that: */
export const isSpotlightEnable = () =>
  RemoteConfigManager.sharedInstance().isSpotlightEnable() &&
  Boolean(session.user?.spotlightConfigInfo?.is_enable_at_region);

/** What was bought runs to its end, also while the member is not public. */
export const getIsSpotlightActive = () =>
  Date.parse(session.user?.spotlightConfigInfo?.end_at ?? '') >= serviceNow();

export function updateConfigInfoWhenGoPublicChange(isPublic: boolean): void {
  if (!getIsSpotlightActive()) return;
  updateSpotlightConfigInfo({ ...session.user?.spotlightConfigInfo, enabled: isPublic });
}
