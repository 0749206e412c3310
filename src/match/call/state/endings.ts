import { andThen } from '@/core/effects';
import { type MatchCall, ranFor, talkOf, turn } from './call';
import { type Effect, type Outcome, type Reaction, when } from './effects';
import { MatchStatus } from './MatchStatus';

const { Decide, DecideNoResponse, DecideFailed, WithoutDecide, AutoApprove } = MatchStatus;
const { BeHangup, BeHangupAndMatchAgain, BeBlocked, WillPlay, FriendAway } = MatchStatus;

/** Shorter talks skip the decision. */
export const DECISION_SECOND = 30;
const AD_SECOND = 60;

/** Final statuses, which stay until the member leaves. */
export const ends: readonly MatchStatus[] = [
  BeHangup,
  WithoutDecide,
  DecideNoResponse,
  DecideFailed,
  AutoApprove,
  FriendAway,
];

/** Others may call again. Where friendship costs cans, the time to decide is not limited. */
export const isSettled = ({ status, terms }: MatchCall) =>
  ends.includes(status) || (status === Decide && terms.isRestricted);

export const silence = (call: MatchCall): Outcome =>
  call.isOver ? [call] : [{ ...call, isOver: true }, ['leaveVoice']];

export const close: Reaction<Effect[]> = (call, now, ...last) => {
  const hasAd = call.terms.isContinued || ranFor(call, now) >= AD_SECOND;
  return andThen(silence(call), (silent) => [
    { ...silent, isClosed: true },
    ['backToTab', hasAd],
    ...last,
  ]);
};

export const farewell = (call: MatchCall, now: number): Effect[] =>
  call.terms.isContinued || call.status === FriendAway
    ? when(!call.hasReported, ['goodMatch'])
    : [['endMatch', ranFor(call, now)]];
export const leave: Reaction = (call, now) => close(call, now, ...farewell(call, now));

/** Ends the talk or the attempt; `byMember` tells who ended it. */
export function end(call: MatchCall, now: number, byMember = false): Outcome {
  if (call.isOver) return [call];
  const { isContinued, rematches, autoApproves, hasVoice } = call.terms;
  // The phone may have slept before the partner came.
  const ran = hasVoice && call.metAt === undefined ? 0 : ranFor(call, now);
  const silent = silence(call);
  const to = (status: MatchStatus) => andThen(silent, (over) => [turn(over, now, status)]);

  // The notice of a block stays.
  if (call.status === BeBlocked) return silent;
  if (isContinued) return byMember ? leave(call, now) : to(BeHangup);
  if (ran < DECISION_SECOND) {
    if (byMember) return close(call, now);
    return to(rematches ? BeHangupAndMatchAgain : BeHangup);
  }
  // After a block there is nothing to decide, and the app befriends nobody whom the member has reported.
  const decision = autoApproves ? (call.hasReported ? WithoutDecide : AutoApprove) : Decide;
  const next = call.hasBlocked ? close(call, now) : to(decision);
  return andThen<MatchCall, Effect>(next, (after) => [
    after,
    ['clearHangupRecord'],
    ...when(after.status === AutoApprove, ['record', 'yes'], ['approve']),
  ]);
}

export const hangUp: Reaction = (call, now) =>
  andThen([call, ['useMatchTicket', true, 0], ['record', 'hangup'], ['hangup']], () =>
    end(call, now, true),
  );

/** The partner has hung up, or never came. */
export const partnerLeft: Reaction = (call, now) => {
  const news: Effect[] = [['vibrate'], ['record', 'hanguped']];
  if (call.isOver) return [call.status === WillPlay ? turn(call, now, FriendAway) : call, ...news];
  return andThen([call, ['useMatchTicket', false, talkOf(call, now) ?? 0], ...news], () =>
    end(call, now),
  );
};

/** The room stayed empty. */
export const giveUp: Reaction = (call, now) =>
  andThen([call, ['leaveRoom']], () => partnerLeft(call, now));
