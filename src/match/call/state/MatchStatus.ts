/** Where a match call stands. */
export const MatchStatus = {
  /** The member is in the voice channel, or on the way there, and the partner is awaited. */
  WaitConnecting: 0,
  WaitTooLong: 1,
  /** Known to the service; the app never gets there. */
  WillTalk: 2,
  Talking: 3,
  /** The talk was long enough: does the member want to become friends? */
  Decide: 4,
  /** The member said yes and waits for the partner's answer. */
  DecideResponse: 5,
  End: 6,
  /** The service says that the partner has gone, before both were there. */
  MatcherLeave: 7,
  /** The partner has not answered in time. */
  DecideNoResponse: 8,
  /** Both said yes: the talk goes on in a moment. */
  WillPlay: 9,
  DecideFailed: 10,
  /** A few seconds to leave before anybody is connected. */
  WaitApprove: 11,
  /** The partner hung up early, or never came. */
  BeHangup: 12,
  /** The partner has a call of another kind. */
  OtherIsBusy: 13,
  /** As `BeHangup`, and the next search begins by itself. */
  BeHangupAndMatchAgain: 14,
  /** The time to decide has run out without a yes. */
  WithoutDecide: 15,
  /** The member's yes was said by the app. */
  AutoApprove: 16,
  BeBlocked: 17,
  /** Both said yes, and the partner is no longer there to go on talking. */
  FriendAway: 18,
} as const;
export type MatchStatus = (typeof MatchStatus)[keyof typeof MatchStatus];
