import type { EffectOf } from '@/core/effects';
import type { CallStep } from '@/media/calling/CallRecordStore';
import type { EntryKind } from '@/models/entryKinds';
import type { RoomCall } from '@/models/RoomCall';
import type { Call } from './call';

/** The alerts and dialogs about a call. */
export type Explanation =
  | 'noAnswer'
  | 'declined'
  | 'busy'
  | 'hostIsBusy'
  | 'friends'
  | 'hostHangup'
  | 'ownCallEnded'
  | 'lowOnCans'
  | 'outOfCans';

/** The screen's reactions, in this order. */
export interface Effects {
  place: [];
  /** The member left before the server placed the call. */
  withdraw: [RoomCall];
  record: [CallStep];
  /** Shows the call's outcome in the conversation. */
  note: [outcome: EntryKind];
  tell: ['answer' | 'decline' | 'stop' | 'hangup'];
  /** The same, but the voice channel closes only after the answer. */
  tellAndEnd: ['stop' | 'hangup'];
  checkAnswer: [];
  enterVoice: [];
  mute: [];
  leaveVoice: [];
  beFree: [];
  vibrate: [];
  reportConnected: [];
  reportTalk: [];
  /** For statistics on unanswered calls. */
  count: ['no_answer_v2' | 'hangup_v2'];

  findCoupon: [];
  charge: [];
  askEarning: [second: number];
  guardCans: [];

  explain: [Explanation];
  tellFailure: [error: unknown];
  rate: [];
  sendDecision: [boolean];
  /** Back to the previous screen, and its follow-ups. */
  goBack: [];
  thankForCall: [];
  tellDeclined: [];
}
export type Effect = EffectOf<Effects>;
/** The call after an event, and the effects to run. */
export type Outcome = readonly [Call, ...Effect[]];
export type Reaction<Args extends unknown[] = []> = (
  call: Call,
  now: number,
  ...payload: Args
) => Outcome;

export const when = (isSo: boolean | undefined, ...effects: Effect[]) => (isSo ? effects : []);
