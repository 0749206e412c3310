import { createStore } from '../createStore';
import { EventBus } from '../EventBus';
import { session } from './state';

declare module '../EventBus' {
  interface Events {
    /** Cancels the search for a partner, since something else begins. */
    StopMatching: undefined;
  }
}

const { None, Matching, Calling, Seeking, Ringing } = session.CallState;

/**
 * The transitions of `session.callState`: from which states, to which one, and whether a normal match is sought then. A
 * step that doesn't fit the current state is ignored: it came too late, after something else had begun.
 */
const steps = {
  /** Joins the match queue, also straight after a match. */
  joinLine: { from: [None, Matching, Seeking], to: Seeking, isSeeking: true },
  /** The same without a search by the match server: the queue of a group, or a wait that goes on. */
  wait: { from: [None, Matching, Seeking], to: Seeking },
  meetPartner: { from: [None, Seeking, Matching], to: Matching },
  /** The wait or the match is over, and nothing follows. */
  endMatching: { from: [Seeking, Matching], to: None, isSeeking: false },

  ring: { from: [None], to: Ringing },
  /** A call is placed or taken, or a live room joined. The match queue has to be left before: `leaveLine`. */
  startCall: { from: [None, Ringing, Calling], to: Calling },
  endCall: { from: [Ringing, Calling], to: None },
} as const satisfies Record<string, { from: number[]; to: number; isSeeking?: boolean }>;

export type CallStateStep = keyof typeof steps;

const shown = createStore(session.callState);

/** `session.callState` as a hook. */
export const useCallState = shown.use;
/** Subscribes to it outside of components. */
export const watchCallState = shown.watch;

/** Whether the member waits for a partner, or has just been given one. */
export const isSeeking = () =>
  session.callState === session.CallState.Seeking || session.isSeekingStatus;

/** Cancels the search for a partner, if there is one. It has ended when this returns. */
export function leaveLine(): void {
  if (isSeeking()) EventBus.emit('StopMatching');
}

/** Changes `session.callState`; nothing else does. Returns whether the step was allowed. */
export function takeCallStep(name: CallStateStep): boolean {
  const step: { from: readonly number[]; to: typeof session.callState; isSeeking?: boolean } =
    steps[name];
  if (!step.from.includes(session.callState)) return false;
  session.callState = step.to;
  shown.set(session.callState);
  session.isSeekingStatus = step.isSeeking ?? session.isSeekingStatus;
  return true;
}
