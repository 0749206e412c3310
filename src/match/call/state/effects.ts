import type { EffectOf } from '@/core/effects';
import type { CallStep } from '@/media/calling/CallRecordStore';
import type { MatchCall } from './call';

/** The events of a match call, with their payload. */
export interface Happenings {
  /** Time has passed. */
  tick: [];
  /** The partner has joined the voice channel. */
  joined: [];
  /** The service says that the partner is not there. */
  partnerGone: [];
  /** The service no longer knows the match, for example after its restart, and connects nobody. */
  forgotten: [];
  partnerHungUp: [];
  busy: [isBusy: boolean];
  blocked: [];
  connection: [isConnected: boolean];
  decided: [{ success?: boolean; mate?: object }];
  /** The member's yes did not reach the service. */
  unsent: [];
  /** The service has the yes that the app said. */
  approved: [];
  /** Another call comes in. */
  called: [];

  /** The member's own actions. */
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

/** The screen's reactions, in this order. */
export interface Effects {
  vibrate: [];
  record: [CallStep];
  clearScreen: [];
  enterVoice: [];
  leaveVoice: [];
  /** The talk begins, goes on, or reaches a certain length. */
  confirmTalk: [];
  reportTalk: [];
  useFilterTicket: [];
  checkOnline: [];
  unlockStarTab: [];

  useMatchTicket: [hasHungUp: boolean, talkSeconds: number];
  /** Tells the partner that the member hung up, or that nobody came. */
  hangup: [];
  leaveRoom: [];
  clearHangupRecord: [];
  warn: [];
  askForReport: [];

  decide: ['yes' | 'no'];
  /** Says yes for the member, once the service is connected. */
  approve: [];
  explain: ['isOffline' | 'isUnsent'];
  goOn: [next: object];

  /** The member can be called again. */
  beFree: [];
  /** Back to the match tab, with an ad after longer talks. */
  backToTab: [hasAd: boolean];
  endMatch: [seconds: number];
  goodMatch: [];
  cancelRematch: [];
  rematch: [];
}
export type Effect = EffectOf<Effects>;
/** The call after an event, and the effects to run. */
export type Outcome = readonly [MatchCall, ...Effect[]];
export type Reaction<Args extends unknown[] = []> = (
  call: MatchCall,
  now: number,
  ...payload: Args
) => Outcome;

export const when = (isSo: boolean, ...effects: Effect[]) => (isSo ? effects : []);
