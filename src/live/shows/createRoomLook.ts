/*
 * Gathers the room's realtime effects in one slice for the screen to draw. Each message has its
 * own handler, which changes just its own field, so a new background leaves rain, names and
 * sticker alone.
 */
import { isBlocked } from '@/core/blocked';
import { getRoomEffectEvent } from '@/core/config/effects';
import type { Sticker } from '@/core/config/stickers';
import { createSlice } from '@/core/createSlice';
import { ignoringNull, type LiveRoom } from '../room/Room';
import type { RainInfo } from './state/rain';

declare module '../room/Room' {
  interface RoomParts {
    look: ReturnType<typeof createRoomLook>;
  }
}

export interface Named {
  name?: string;
}

/** A picture that depends on the room's activity. */
interface InteractiveEffect {
  rain_type_v2?: string;
  status?: string;
  element?: Record<string, string>;
}

interface Look {
  rainInfo?: RainInfo;
  hostSelectBackground?: string;
  interactiveEffect?: InteractiveEffect;
  /** The host, and an event's top donors. */
  nameOnBackground?: { host?: Named; audience?: Named; audience1?: Named };
  sticker?: Sticker;
}

/** The effects of events and the host, for everybody in the room. */
export function createRoomLook(room: LiveRoom) {
  const look = createSlice<Look>({});
  room.hear({
    RadioRoomEffect: ignoringNull((rainInfo) => {
      // This sets the falling pictures.
      getRoomEffectEvent(room.about.get().regionId, room.campaigns.current());
      // Comes after the call above, since the rain's pictures are looked up when it is drawn from
      // `rainInfo`.
      look.change({ rainInfo });
    }),
    RadioHostSelectBackground: ignoringNull((url) => look.change({ hostSelectBackground: url })),
    RadioRoomInteractiveEffect: ignoringNull((interactiveEffect) =>
      look.change({ interactiveEffect }),
    ),
    RadioShowRankUser: ignoringNull((named) => {
      // `Object(one)` turns null or undefined into an empty object, so reading `id` from an empty
      // entry doesn't throw.
      const seen = Object.entries(named).filter(([, one]) => !isBlocked(Object(one).id));
      look.change({ nameOnBackground: Object.fromEntries(seen) });
    }),
    // Unlike the others this isn't wrapped in `ignoringNull`, so an undefined sticker is passed on
    // and replaces the last one.
    RadioRoomSticker(sticker) {
      if (!room.isRoyal) look.change({ sticker: sticker as Sticker | undefined });
    },
  });
  return look;
}
