/*
 * Runs the search from one time stamp: once the service accepts a start, each room second passes
 * the time since then to pairingAt and puts the outcome into the slice. An accepted end clears the
 * stamp, and so does the last step of the cool-down.
 */
import { ApiClient } from '@/api/ApiClient';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { sendOnce } from '@/core/sendOnce';
import { runningTime } from '@/platform/runningTime';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { LiveRoom } from '../../room/Room';
import { type Pairing, pairingAt } from './pairing';

const client = ApiClient.sharedInstance();

/** The host's search for a random opponent. */
export function createPairing(room: LiveRoom, isBusy: () => boolean) {
  const state = createSlice<Pairing>({
    onPKRandomMatch: false,
    isShowHint: false,
    disablePKRandom: false,
    coolDownTime: 0,
  });
  // Undefined while the clock stands still. A found opponent does not clear it, so the seconds run
  // on until pairingAt returns nothing.
  let askedAt: number | undefined;

  room.everySecond(() => {
    if (askedAt === undefined) return;
    const before = state.get();
    // At 150 seconds a running search becomes a hint with a coolDownTime of 300; at 160 the hint
    // goes, and at 450 the clock stops.
    const next = pairingAt(Math.floor((runningTime() - askedAt) / 1000), before);
    if (!next) askedAt = undefined;
    state.change(next ?? { isShowHint: false, disablePKRandom: false, coolDownTime: 0 });
    // Otherwise the service could still find an opponent.
    if (before.onPKRandomMatch && !state.get().onPKRandomMatch)
      quietly(client.cancelStreamPKRandomMatch);
  });

  return {
    ...state,
    /** An opponent was found. */
    found: () => state.change({ onPKRandomMatch: false }),

    /** Begins or ends the search. */
    async setPKRandomMatch(isOn: boolean): Promise<void> {
      // Only a start can be turned down here; an end goes on to the request.
      if (isOn && (isBusy() || state.get().disablePKRandom)) return;
      function take({ success }: { success?: boolean }) {
        if (!success) return;
        askedAt = isOn ? runningTime() : undefined;
        // The contest may begin before this answer.
        state.change({ onPKRandomMatch: isOn && !isBusy() });
      }
      const change = isOn ? client.setOnStreamPKRandomMatch : client.cancelStreamPKRandomMatch;
      try {
        take(await sendOnce(change, [], { arrive: take }));
      } catch (error) {
        Alerts.failure(error);
      }
    },
  };
}
