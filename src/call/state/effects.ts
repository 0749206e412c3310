import type { EffectOf } from '@/core/effects';
import type { CallStep } from '@/media/calling/CallRecordStore';
import type { EntryKind } from '@/models/entryKinds';
import type { RoomCall } from '@/models/RoomCall';
import type { Call } from './call';

/** What the member is told by an alert or a dialog. */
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

/** What the screen does in answer, in this order. */
export interface Effects {
  place: [];
  /** The member had gone before the server placed the call. */
  withdraw: [RoomCall];
  record: [CallStep];
  /** The conversation shows what has become of the call. */
  note: [outcome: EntryKind];
  tell: ['answer' | 'decline' | 'stop' | 'hangup'];
  /** The same, and it is awaited: the voice channel closes behind it. */
  tellAndEnd: ['stop' | 'hangup'];
  checkAnswer: [];
  enterVoice: [];
  mute: [];
  leaveVoice: [];
  beFree: [];
  vibrate: [];
  reportConnected: [];
  reportTalk: [];
  /** For the statistics of calls that nobody took. */
  count: ['no_answer_v2' | 'hangup_v2'];

  findCoupon: [];
  charge: [];
  askEarning: [second: number];
  guardCans: [];

  explain: [Explanation];
  tellFailure: [error: unknown];
  rate: [];
  sendDecision: [boolean];
  /** Back to where the member was, and what that leads to there. */
  goBack: [];
  thankForCall: [];
  tellDeclined: [];
}
export type Effect = EffectOf<Effects>;
/** What a happening makes of the call, and what has to be done about it. */
export type Outcome = readonly [Call, ...Effect[]];
export type Reaction<Args extends unknown[] = []> = (
  call: Call,
  now: number,
  ...payload: Args
) => Outcome;

export const when = (isSo: boolean | undefined, ...effects: Effect[]) => (isSo ? effects : []);
