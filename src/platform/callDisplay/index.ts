/*
 * Connects the app with the phone's own call screen. News from the native module is passed on as
 * device events, and requests from the app go back to it. No calls are remembered here: each
 * request about a call first asks the module for its current list, then picks the answered call or
 * those that match an id.
 */
import { RTCAudioSession } from 'react-native-webrtc';
import { emitDeviceEvent } from '../deviceEvents';
import { nativeModule } from '../native';
import type { CallDisplay, VoipNotification } from './types';

/**
 * `id` is the name the module's methods take. The app knows a call by the ids in `push` instead,
 * so `about` translates between them.
 */
interface Shown {
  id: string;
  push: VoipNotification;
  isAnswered: boolean;
}

interface News {
  callRings: Shown;
  callAnswered: Shown;
  callEnded: Shown;
  callMuted: { isMuted: boolean };
  /** Whether the system has given the phone's sound to the answered call. */
  callSound: { isOn: boolean };
  callToken: object;
}

/**
 * Every method is called with `?.`, so where the module lacks it the request does nothing.
 */
interface CallScreen {
  ring(isWanted: boolean): Promise<void>;
  token(): Promise<string | null>;
  calls(): Promise<Shown[]>;
  show(text: string, id: string): Promise<void>;
  announceVideo(id: string): Promise<void>;
  mute(isMuted: boolean, id: string): Promise<void>;
  end(id: string): Promise<void>;
  addListener<Name extends keyof News>(
    name: Name,
    listener: (news: News[Name]) => void,
  ): { remove(): void };
}

/** The iPhone's side, in `modules/callScreen`. Android rings with a notification. */
const screen = nativeModule<CallScreen>('CallScreen');

const calls = async () => (await screen.calls?.()) ?? [];
const answered = async () => (await calls()).find(({ isAnswered }) => isAnswered);
/**
 * Compared as text, so 12 and '12' match. `rid` goes first; the mate's id counts only when `rid`
 * is null or undefined.
 */
const about = async (id: unknown) =>
  (await calls()).filter(({ push }) => String(push.rid ?? push.mate?.id) === String(id));
const ringing = async (id: unknown) => (await about(id)).filter(({ isAnswered }) => !isAnswered);

export const callDisplay: CallDisplay = {
  followCallDisplay() {
    const subscriptions = [
      // Without this, a call that has interrupted other voices stays silent.
      screen.addListener?.('callSound', ({ isOn }) =>
        isOn
          ? RTCAudioSession.audioSessionDidActivate()
          : RTCAudioSession.audioSessionDidDeactivate(),
      ),
      screen.addListener?.('callToken', () => emitDeviceEvent('VOIPToken', undefined)),
      screen.addListener?.('callRings', ({ push }) => emitDeviceEvent('RingStarCall', push)),
      screen.addListener?.('callEnded', ({ push }) => emitDeviceEvent('LeaveStarCall', push)),
      // Must be last: it delivers earlier events, which the others have to hear.
      screen.addListener?.('callAnswered', () => emitDeviceEvent('JoinStarCall', undefined)),
    ];
    return {
      remove() {
        // A subscription is undefined where the module has no `addListener`.
        for (const subscription of subscriptions) subscription?.remove();
      },
    };
  },
  async ringForCalls(isWanted) {
    await screen.ring?.(isWanted);
    if (isWanted) return;
    // Once calls are no longer wanted, all those listed are ended, the answered one included.
    for (const { id } of await calls()) screen.end?.(id);
  },
  getVOIPToken: async () => (await screen.token?.()) ?? undefined,
  // Gives undefined unless a call has already been answered.
  getInitialVOIPNotification: async () => (await answered())?.push,
  isRungByPhone: async (id) => (await ringing(id)).length > 0,

  async announceVideo(id) {
    for (const call of await about(id)) screen.announceVideo?.(call.id);
  },
  async updateCallKitDisplay(text) {
    const call = await answered();
    // Only an answered call gets the new text; one that still rings keeps its own.
    if (call) screen.show?.(text, call.id);
  },
  async hangupCallKit(id) {
    // Ends matching calls whether they ring or have been answered, unlike `silenceCallKit`.
    for (const call of await about(id)) screen.end?.(call.id);
  },
  async silenceCallKit(id) {
    // Leaves an answered call alone, so stopping the ringing can't cut off a conversation.
    for (const call of await ringing(id)) screen.end?.(call.id);
  },

  async muteCallKit(isMuted) {
    const call = await answered();
    if (call) screen.mute?.(isMuted, call.id);
  },
  // Callers get something to remove in any case, even if nothing was subscribed.
  onMutedByPhone: (listener) =>
    screen.addListener?.('callMuted', ({ isMuted }) => listener(isMuted)) ?? { remove() {} },
};
