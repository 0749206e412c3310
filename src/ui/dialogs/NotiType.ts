/** The kinds of notice at the upper edge. */
export const NotiType = {
  Default: 0,
  /** Somebody calls; the notice rings until it is answered. */
  Call: 1,
  RealTimeMessage: 2,
  RealTimeGift: 3,
  RealTimeAudio: 4,
  RealTimeLike: 5,
  Error: 6,
  MissedStarCall: 7,
  RealTimePresent: 8,
  RealTimeImage: 9,
} as const;
export type NotiType = (typeof NotiType)[keyof typeof NotiType];
