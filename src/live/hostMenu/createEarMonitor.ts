/*
 * Holds whether the host hears their own voice, and passes each change to the shared call engine.
 */
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { Strings } from '@/i18n/Strings';
import { CallEngine } from '@/media/calling/CallEngine';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    earMonitor: ReturnType<typeof createEarMonitor>;
  }
}

const turn = (isOn: boolean) => CallEngine.sharedInstance().enableInEarMonitoring(isOn);

/** Plays the host's own voice in their headphones, until the room closes. */
export function createEarMonitor(room: LiveRoom) {
  const state = createSlice({ isOn: false });
  // The engine is shared, so monitoring left on could outlast the room. When it is off already,
  // the engine is not called.
  room.keep({ remove: () => state.get().isOn && quietly(() => turn(false)) });
  return {
    ...state,
    toggle(): void {
      const isOn = !state.get().isOn;
      // The state changes at once, without waiting for the engine.
      state.change({ isOn });
      quietly(() => turn(isOn));
      if (isOn)
        room.handleShowAppHint({
          icon: 'icon_check',
          text: Strings.angelRadioView_streamerEnableInEarMonitoring,
        });
    },
  };
}
