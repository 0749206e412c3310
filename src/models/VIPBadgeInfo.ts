import { flag, number, serverRecord, text } from './serverRecord';

/** The member's VIP level, earned with the likes sent in live rooms. All stages count likes. */
export class VIPBadgeInfo extends serverRecord({
  vipBadgeLevel: number('vip_badge_level'),
  expiresAt: text('expires_at'),
  currentStage: number('current_stage'),
  /** Likes still needed to keep the level past `expiresAt`. */
  levelThreshold: number('level_threshold'),
  startStage: number('start_stage'),
  nextStage: number('next_stage'),
  /** The level can still be kept by sending `levelThreshold` more. */
  preservable: flag('preservable'),
}) {}
