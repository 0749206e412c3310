/** The kinds of notices at the upper edge. */
export const NotiType = {
  Default: 0,
  /** A call; it rings until it is answered. */
  Call: 1,
  /** A new message or a missed call. */
  RealTimeMessage: 2,
  RealTimeLike: 3,
  Error: 4,
} as const;
export type NotiType = (typeof NotiType)[keyof typeof NotiType];
