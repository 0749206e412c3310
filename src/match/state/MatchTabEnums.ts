/** Whether the member waits for a partner. */
export const SeekStatus = { None: 0, Seeking: 1 } as const;
export type SeekStatus = (typeof SeekStatus)[keyof typeof SeekStatus];

/** The states of the paid boost in the line. */
export const FastLineupStatus = {
  /** Not on offer. */
  Initial: 1,
  Show: 2,
  /** Asked for; the server has not answered yet. */
  Sending: 3,
  /** The server prefers the member. */
  Waiting: 4,
  Timeout: 5,
} as const;
export type FastLineupStatus = (typeof FastLineupStatus)[keyof typeof FastLineupStatus];

export const CallType = { Normal: 'normal', Group: 'group' } as const;
export type CallType = (typeof CallType)[keyof typeof CallType];

/** The reason for leaving the line or refusing a partner. */
export const Reason = {
  Skip: 'skip',
  EmptyRoom: 'empty_room',
  AlreadyLeft: 'already_left',
  StopMatch: 'stop_match',
  EnterBackground: 'enter_background',
} as const;
export type Reason = (typeof Reason)[keyof typeof Reason];
