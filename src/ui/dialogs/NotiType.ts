/** The kinds of notice at the upper edge. */
export const NotiType = {
  Default: 0,
  /** Somebody calls; the notice rings until it is answered. */
  Call: 1,
  /** Somebody has sent something, or called in vain. */
  RealTimeMessage: 2,
  RealTimeLike: 3,
  Error: 4,
} as const;
export type NotiType = (typeof NotiType)[keyof typeof NotiType];
