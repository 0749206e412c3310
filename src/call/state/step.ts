import { andThen } from '@/core/effects';
import type { CallStep } from '@/media/calling/CallRecordStore';
import type { RoomCall } from '@/models/RoomCall';
import { minutePrice, openBill, takeCharge, takeEarning } from './billing';
import { CallStatus } from './CallStatus';
import { type Call, isOpen, isProCall, isRunning, turn } from './call';
import { type Effect, type Outcome, type Reaction, when } from './effects';
import {
  afterTalk,
  close,
  giveUp,
  leave,
  lose,
  mayBefriend,
  release,
  stopPaidCall,
} from './endings';
import { halfMinutes, passTime } from './passTime';
import { answerIsAwaited, signals } from './signals';

export interface Happenings {
  start: [];
  /** Time has passed. */
  tick: [];

  /** The server's answer to placing the call. */
  placed: [RoomCall, coin?: number];
  refused: [error: unknown];
  /** An action of the other side. */
  signal: [type: string];
  /** The member has joined the voice channel, or the partner has left it. */
  connected: [];
  otherGone: [isAppInView: boolean];
  /** The server knows that the member ended the call, or took too long to answer. */
  ended: [];

  charged: [{ coin?: number; stop?: boolean }];
  earned: [second: number, { earning?: number; other_coin?: number }];
  /** Whether a coupon pays for the first minutes. */
  couponTold: [isSo: boolean];

  /** The member's own actions. */
  accept: [];
  decline: [];
  hangup: [];
  leave: [];
  reported: [];
  /** Whether all conditions for the answer are met. */
  mayAnswer: [boolean];
  /** Whether they want to become friends: the member's answer, and the result of both. */
  decide: [boolean];
  decided: [success: boolean];
  /** The animation for the new friends has ended. */
  joySeen: [];
  /** The screen has gone, for whatever reason. */
  close: [];
}
export type Happening = keyof Happenings;
export type Payload<H extends Happening> = Happenings[H];

const { Initial, Connecting, AcceptCall, OnCall, End, MatchDecide, MatchEnd } = CallStatus;

/** The log's names for the member's hang-up. */
const endings: { readonly [S in CallStatus]?: CallStep } = { [Connecting]: 'stop_connecting' };

const reactions: { readonly [H in Happening]: Reaction<Happenings[H]> } = {
  start: (call) =>
    call.isOutgoing ? [{ ...call, line: 'connecting' }, ['place']] : [call, ['record', 'incoming']],
  tick: passTime,

  placed(call, now, roomCall, coin) {
    const isPlaced = !roomCall.success;
    if (call.isClosed) return [call, ...when(isPlaced, ['withdraw', roomCall])];
    if (!isPlaced) return [{ ...call, line: 'callBusy' }, ['explain', 'hostIsBusy']];
    const bill = openBill(roomCall, coin);
    return [{ ...turn(call, now, Initial, 'ringing'), roomCall, bill, isRinging: true }];
  },
  refused: (call, now, error) => giveUp(call, now, 'callEnded', ['tellFailure', error]),
  signal(call, now, type) {
    if (call.isOver || call.isEnding) return [call];
    const quiet = call.isRinging ? { ...call, isRinging: false } : call;
    return signals[type]?.(quiet, now) ?? [quiet];
  },
  connected(call, now) {
    if (!isRunning(call)) return [call];
    const isFirst = call.connectedAt === undefined;
    return [
      {
        ...(call.status === OnCall ? call : turn(call, now, OnCall)),
        ...(isFirst && { connectedAt: now, callTime: 0 }),
        reports: halfMinutes(call, now),
        talkingSince: now,
        talkSeconds: 0,
      },
      ...when(isFirst, ['record', 'connected'], ['reportConnected'], ['reportTalk']),
      ...when(call.terms.isHost, ['findCoupon']),
      ['vibrate'],
    ];
  },
  // In view, the app hears of it from the server. Before the call connects, somebody has left a live room in its bubble.
  otherGone: (call, now, isAppInView) =>
    isAppInView || call.connectedAt === undefined ? [call] : lose(call, now),

  charged(call, now, reply) {
    if (!isRunning(call)) return [call];
    const bill = takeCharge(call.bill, minutePrice(call.roomCall), reply);
    const next = { ...call, bill };
    const { charge } = bill;
    if (charge === call.bill.charge) return [next];
    return andThen([next, ['guardCans']], () =>
      charge === 'stop'
        ? stopPaidCall(next, now, 'outOfCans')
        : [next, ...when(charge === 'low', ['vibrate'], ['explain', 'lowOnCans'])],
    );
  },
  earned(call, now, second, reply) {
    const [bill, mustEnd] = takeEarning(call.bill, second, reply);
    const next = { ...call, bill };
    return mustEnd && isRunning(call) ? stopPaidCall(next, now, 'ownCallEnded') : [next];
  },
  couponTold: (call, _, isCouponCall) => [{ ...call, bill: { ...call.bill, isCouponCall } }],

  accept: (call, now) =>
    !call.isOutgoing && isOpen(call) && call.status === Initial
      ? [turn(call, now, AcceptCall), ['checkAnswer']]
      : [call],
  mayAnswer(call, now, isSo) {
    if (call.status !== AcceptCall || call.isOver) return [call];
    // The call still rings, and the member may try again.
    if (!isSo) return [turn(call, now, Initial)];
    return [
      { ...turn(call, now, Connecting, 'connecting'), answeredAt: now },
      ['record', 'accept'],
      ['enterVoice'],
      ['tell', 'answer'],
    ];
  },
  decline(call) {
    if (call.isOutgoing || !isOpen(call)) return [call];
    const news: Effect[] = [
      ['note', 'declined'],
      ['record', 'decline'],
      ['count', 'hangup_v2'],
      ['tell', 'decline'],
    ];
    return andThen(andThen([call, ...news], leave), (left) => [left, ['tellDeclined']]);
  },
  hangup(call) {
    if (call.isEnding) return [call];
    if (!call.roomCall) return leave(call);
    if (call.isOver) return andThen([call, ['record', 'hanguped']], leave);
    const isDialing = answerIsAwaited(call);
    return [
      { ...call, isEnding: true, isRinging: false, talkingSince: undefined },
      ['record', isDialing ? 'stop_dail' : (endings[call.status] ?? 'hangup')],
      ...when(isRunning(call), ['mute']),
      ['tellAndEnd', isDialing ? 'stop' : 'hangup'],
    ];
  },
  ended(call, now) {
    if (!call.isEnding) return [call];
    return andThen(
      andThen(release(call), (over) => [over, ['note', 'callEnded']]),
      (over) => {
        if (call.terms.ratesCalls && call.connectedAt !== undefined && !isProCall(call))
          return [turn(over, now, End, 'callEnded'), ['rate']];
        return mayBefriend(call) ? [afterTalk(over, now)] : leave(over);
      },
    );
  },
  leave,
  reported: (call) => [{ ...call, hasReported: true }],

  decide(call, _, isYes) {
    if (call.status !== MatchDecide || call.hasAgreed) return [call];
    return isYes
      ? [{ ...call, hasAgreed: true }, ['sendDecision', true]]
      : andThen([call, ['sendDecision', false]], leave);
  },
  decided(call, now, isFriend) {
    if (call.status !== MatchDecide && call.status !== MatchEnd) return [call];
    return isFriend
      ? [{ ...call, outcome: 'friends' }]
      : [{ ...turn(call, now, MatchEnd, 'matchStatusMatchFail'), outcome: 'strangers' }];
  },
  joySeen: (call, now) =>
    call.outcome === 'friends' ? [turn(call, now, MatchEnd), ['explain', 'friends']] : [call],
  close,
};

/** The only place where a call changes: the call after an event, and its effects. */
export function step<H extends Happening>(
  call: Call,
  now: number,
  happening: H,
  ...payload: Payload<H>
): Outcome {
  // A call placed after closing must be withdrawn.
  if (call.isClosed && happening !== 'placed') return [call];
  return reactions[happening](call, now, ...payload);
}
