/** The status of a call between two members, as its screen shows it. */
export const CallStatus = {
  /** It rings, on either side. */
  Initial: 0,
  /** It was answered, and the voice channel is being joined. */
  Connecting: 1,
  /** The member wants to answer, and the conditions are being checked. */
  AcceptCall: 2,
  OnCall: 3,
  End: 4,
  /** The other member has taken a call outside the app. */
  OtherIsBusy: 5,
  /** A paid call has ended, and the member decides about a friendship. */
  MatchDecide: 6,
  MatchEnd: 7,
} as const;
export type CallStatus = (typeof CallStatus)[keyof typeof CallStatus];
