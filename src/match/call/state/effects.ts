import type { EffectOf } from '@/core/effects';
import type { CallStep } from '@/media/calling/CallRecordStore';
import type { MatchCall } from './call';

/** What can happen to a match call, with what comes along. */
export interface Happenings {
  /** Time has passed. */
  tick: [];
  /** Somebody has come into the voice channel. */
  joined: [];
  /** The service was asked whether the partner is still there. */
  partnerGone: [];
  /** It refused to say: it knows the match no more, such as after a restart, and connects nobody. */
  forgotten: [];
  hungUp: [];
  busy: [isBusy: boolean];
  blocked: [];
  connection: [isConnected: boolean];
  decided: [{ success?: boolean; mate?: object }];
  /** The member's yes has not reached the service. */
  unsent: [];
  /** The yes that the app said for them has. */
  approved: [];
  /** Somebody else calls. */
  called: [];

  /** What the member does. */
  hangup: [];
  leave: [];
  yes: [];
  no: [];
  report: [];
  block: [];
  /** The screen has gone, for whatever reason. */
  close: [];
}
export type Happening = keyof Happenings;

/** What the screen does in answer, in this order. */
export interface Effects {
  vibrate: [];
  record: [CallStep];
  clearScreen: [];
  enterVoice: [];
  leaveVoice: [];
  /** The talk begins, goes on, or has lasted long enough for something. */
  confirmTalk: [];
  reportTalk: [];
  useFilterTicket: [];
  checkOnline: [];
  unlockStarTab: [];

  useMatchTicket: [hasHungUp: boolean, talkSeconds: number];
  /** Tells the partner that the member has hung up, or that nobody came. */
  hangup: [];
  leaveRoom: [];
  clearHangupRecord: [];
  warn: [];
  askForReport: [];

  decide: ['yes' | 'no'];
  /** Says yes for the member, as soon as the service can hear it. */
  approve: [];
  explain: ['isOffline' | 'isUnsent'];
  goOn: [next: object];

  /** The member can be called again. */
  beFree: [];
  /** Back to the match tab, and what that leads to there. */
  backToTab: [hasAd: boolean];
  endMatch: [seconds: number];
  goodMatch: [];
  cancelRematch: [];
  rematch: [];
}
export type Effect = EffectOf<Effects>;
/** What a happening makes of the call, and what has to be done about it. */
export type Outcome = readonly [MatchCall, ...Effect[]];
export type Reaction<Args extends unknown[] = []> = (
  call: MatchCall,
  now: number,
  ...payload: Args
) => Outcome;

export const when = (isSo: boolean, ...effects: Effect[]) => (isSo ? effects : []);
