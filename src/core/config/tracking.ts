/*
 * Decides from the session's configuration which members' events are logged and whether a
 * diagnostic payload is passed on; administrators are left out of the event logs.
 */
import { session } from '../session/state';

export interface TrackingConfig {
  vip_footprint?: { enabled?: boolean; vip_badge_level?: number; enabled_streamer?: boolean };
  show_kochava_payload_to_slack?: boolean;
  enable_keen_call_v2?: boolean;
  /** The app versions whose administrators try the next script bundle. */
  code_push_dev_key?: { enable?: boolean; ios?: string; android?: string };
}

export function shouldLogVIPEvent(): boolean {
  const { user, config } = session;
  const { enabled, vip_badge_level = 0 } = config?.vip_footprint ?? {};
  // The level itself is included: with 3 configured, level 3 is logged and 2 is not. A missing
  // level counts as 0.
  return Boolean(enabled && user && !user.isAdmin && (user.vipBadgeLevel ?? 0) >= vip_badge_level);
}

export const shouldLogStreamerEvent = () =>
  Boolean(session.config?.vip_footprint?.enabled_streamer && !session.user?.isAdmin);

export const shouldShowKochavaPayloadToSlack = () =>
  Boolean(session.config?.show_kochava_payload_to_slack);
