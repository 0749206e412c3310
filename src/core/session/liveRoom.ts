import { createStore } from '../createStore';
import { EventBus } from '../EventBus';
import { takeCallStep } from './callState';
import { type Id, session } from './state';

declare module '../EventBus' {
  interface Events {
    /** Something needs the voice channel: the live room closes, and tells so by the step `end`. */
    CloseAgoraChannel: undefined;
    /** Something else opens: the live room on the screen goes on in its bubble, unless the member speaks there. */
    ShrinkLiveRoom: undefined;
  }
}

/** The live room that the member is in, as host or as listener. There is one at a time. */
interface LiveRoom {
  readonly phase: 'none' | 'joining' | 'inside' | 'minimized' | 'leaving';
  /** Whose room it is. */
  readonly hostId?: Id;
  /** The screen for live rooms is still being loaded, and turns to the next one then. */
  readonly hasNext?: boolean;
}
type Phase = LiveRoom['phase'];

const steps = {
  /** The screen for live rooms turns to one: the first, the next, or the minimized one again. */
  join: { from: ['none', 'joining', 'inside', 'minimized', 'leaving'], to: 'joining' },
  enter: { from: ['joining'], to: 'inside' },
  minimize: { from: ['joining', 'inside'], to: 'minimized' },
  leave: { from: ['joining', 'inside', 'minimized'], to: 'leaving' },
  /** The voice channel is free again, in whatever way that came about. */
  end: { from: ['joining', 'inside', 'minimized', 'leaving'], to: 'none' },
} as const satisfies Record<string, { from: Phase[]; to: Phase }>;

export type RoomStep = keyof typeof steps;

/** The transition function. A step that doesn't fit the phase returns the same room. */
function step(room: LiveRoom, name: RoomStep, hostId = room.hostId): LiveRoom {
  const { from, to }: { from: readonly Phase[]; to: Phase } = steps[name];
  if (!from.includes(room.phase)) return room;
  return to === 'none' ? { phase: to } : { phase: to, hostId };
}

/** Nobody joins a live room from a call or a match, nor while one waits for the voice channel: see `afterLiveRoom`. */
export const isVoiceFree = () =>
  !afterwards && !session.callingViewOpened && session.callState !== session.CallState.Matching;

/** Only a room that is on the screen, and was really entered, keeps the member busy. */
const isBusy = ({ phase }: LiveRoom) => phase === 'inside';

const store = createStore<LiveRoom>({ phase: 'none' });
let afterwards: (() => void) | undefined;

export const liveRoom = { get: store.get, use: store.use, watch: store.watch };
export const isInLiveRoom = () => store.get().phase !== 'none';
export const hasNextRoom = () => store.get().hasNext === true;
/** Whether it is a live room that keeps the member busy: that can be left for a call. */
export const isBusyInRoom = () => isBusy(store.get());
/** Whether a room is open on the screen, and not minimized, or is about to be. */
export const isLiveRoomShown = () =>
  hasNextRoom() || ['joining', 'inside'].includes(store.get().phase);

/** Whoever opens the screen for live rooms says so, and whether it has closed before it turned to one. */
export const expectRoom = (hasNext: boolean) => store.set({ ...store.get(), hasNext });

/**
 * Changes the state of the live room, for `RadioManager` only, which knows the way out of each. Returns whether the step
 * was allowed.
 */
export function takeRoomStep(name: RoomStep, hostId?: Id): boolean {
  const before = store.get();
  const next = step(before, name, hostId);
  if (next === before || (name === 'join' && !isVoiceFree())) return false;
  store.set(next);
  if (isBusy(next) !== isBusy(before)) takeCallStep(isBusy(next) ? 'startCall' : 'endCall');
  if (next.phase === 'none') {
    const go = afterwards;
    afterwards = undefined;
    go?.();
  }
  return true;
}

/** Makes way for another screen. Afterwards the room is still shown to whoever speaks there. */
export const shrinkLiveRoom = () => EventBus.emit('ShrinkLiveRoom');

/** The room stays open after all: cancels what `afterLiveRoom` would do. */
export function keepLiveRoom(): void {
  afterwards = undefined;
}

/** Closes an open live room, and runs `go` as soon as the voice channel is free: calls need it for themselves. */
export function afterLiveRoom(go: () => void): void {
  if (!isInLiveRoom()) {
    go();
    return;
  }
  afterwards = go;
  EventBus.emit('CloseAgoraChannel');
}
