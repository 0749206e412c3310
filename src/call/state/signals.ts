/*
 * Maps the name of a signal to a function that takes the call and the time and returns the changed
 * call with its effects. The signal reaction in step.ts looks the name up, after it has ended the
 * ringing tone and dropped signals for calls that are over or ending.
 */
import { andThen } from '@/core/effects';
import { CallStatus } from './CallStatus';
import { type Call, hasHost, isOpen, turn } from './call';
import { type Reaction, when } from './effects';
import { giveUp, leave, lose } from './endings';

const { Connecting, OnCall, OtherIsBusy } = CallStatus;

export const answerIsAwaited = (call: Call) => call.isOutgoing && isOpen(call);

const otherIsAway: Reaction = (call, now) => [
  call.status === OnCall ? turn(call, now, OtherIsBusy, 'otherSideIsBusy') : call,
];

/** Reactions to the other side's actions. */
export const signals: { readonly [type: string]: Reaction } = {
  answer: (call, now) =>
    answerIsAwaited(call)
      ? [
          { ...turn(call, now, Connecting, 'acceptAndConnecting'), answeredAt: now },
          ['record', 'call'],
          ['enterVoice'],
        ]
      : [call],
  // A decline that arrives once the call was answered changes nothing.
  decline: (call, now) =>
    answerIsAwaited(call)
      ? giveUp(call, now, 'callBeDeclined', ['note', 'noAnswer'], ['explain', 'declined'])
      : [call],
  busy: (call, now) => giveUp(call, now, 'callBusy', ['explain', 'busy']),
  stop(call, now) {
    if (call.isOutgoing) return [call];
    // The caller gave up at the moment of the answer.
    if (!isOpen(call)) return lose(call, now);
    // Still unanswered, so the call is noted as missed before the screen is left.
    return andThen([call, ['note', 'missedCall'], ['count', 'no_answer_v2']], leave);
  },
  hangup: (call, now) =>
    andThen([call, ...when(hasHost(call), ['explain', 'hostHangup']), ['note', 'callEnded']], () =>
      lose(call, now),
    ),
  other_incoming: otherIsAway,
  other_connected: otherIsAway,
  // Undoes only a lost line: while the call rings, idle has no effect.
  other_idle: (call, now) => [call.status === OtherIsBusy ? turn(call, now, OnCall) : call],
};
