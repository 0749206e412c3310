import { createStore } from '../createStore';
import { EventBus } from '../EventBus';
import { session } from './state';

declare module '../EventBus' {
  interface Events {
    /** Something begins that a wait for a partner is in the way of: the line is left. */
    StopMatching: undefined;
  }
}

const { None, Matching, Calling, Seeking, Ringing } = session.CallState;

/**
 * Every way in which the member gets busy or free again: from where, to where, and whether a normal match is sought
 * from then on. A step that comes too late, after something else has begun, changes nothing.
 */
const steps = {
  /** Takes a place in the line, also straight after a match. */
  joinLine: { from: [None, Matching, Seeking], to: Seeking, isSeeking: true },
  /** The same without a search by the match server: a group's line, or a wait that goes on. */
  wait: { from: [None, Matching, Seeking], to: Seeking },
  meetPartner: { from: [None, Seeking, Matching], to: Matching },
  /** The line or the match is over, and nothing follows. */
  endMatching: { from: [Seeking, Matching], to: None, isSeeking: false },

  ring: { from: [None], to: Ringing },
  /** A call is placed or taken, or a live room joined. Whoever waits in the line leaves it first. */
  startCall: { from: [None, Ringing, Calling], to: Calling },
  endCall: { from: [Ringing, Calling], to: None },
} as const satisfies Record<string, { from: number[]; to: number; isSeeking?: boolean }>;

export type CallStateStep = keyof typeof steps;

const shown = createStore(session.callState);

/** What the member is busy with, for components that show it. */
export const useCallState = shown.use;
/** For whoever follows it elsewhere. */
export const watchCallState = shown.watch;

/** Whether the member waits for a partner, or has just been given one. */
export const isSeeking = () =>
  session.callState === session.CallState.Seeking || session.isSeekingStatus;

/** Whoever waits for a partner leaves the line, and is free when this returns. */
export function leaveLine(): void {
  if (isSeeking()) EventBus.emit('StopMatching');
}

/** The only way to change what the member is busy with. Answers whether the step was taken. */
export function takeCallStep(name: CallStateStep): boolean {
  const step: { from: readonly number[]; to: typeof session.callState; isSeeking?: boolean } =
    steps[name];
  if (!step.from.includes(session.callState)) return false;
  session.callState = step.to;
  shown.set(session.callState);
  session.isSeekingStatus = step.isSeeking ?? session.isSeekingStatus;
  return true;
}
