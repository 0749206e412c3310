/** The status of a match call. */
export const MatchStatus = {
  /** The member is in the voice channel, or on the way there, and waits for the partner. */
  WaitConnecting: 0,
  WaitTooLong: 1,
  /** Only the service uses it. */
  WillTalk: 2,
  Talking: 3,
  /** The talk was long enough: the member is asked to become friends. */
  Decide: 4,
  /** The member said yes and waits for the partner's answer. */
  DecideResponse: 5,
  End: 6,
  /** The service says that the partner left before both were connected. */
  MatcherLeave: 7,
  /** The partner has not answered in time. */
  DecideNoResponse: 8,
  /** Both said yes: the talk goes on in a moment. */
  WillPlay: 9,
  DecideFailed: 10,
  /** Seconds in which the member can still leave. */
  WaitApprove: 11,
  /** The partner hung up early, or never came. */
  BeHangup: 12,
  /** The partner is in a call of another kind. */
  OtherIsBusy: 13,
  /** As `BeHangup`, and the next search begins by itself. */
  BeHangupAndMatchAgain: 14,
  /** Nobody said yes in time, or the app says none for a member who has reported the partner. */
  WithoutDecide: 15,
  /** The app said yes for the member. */
  AutoApprove: 16,
  BeBlocked: 17,
  /** Both said yes, but the partner has left. */
  FriendAway: 18,
} as const;
export type MatchStatus = (typeof MatchStatus)[keyof typeof MatchStatus];
