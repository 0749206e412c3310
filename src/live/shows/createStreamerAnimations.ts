/*
 * Counts the plays that gifts have earned for each of the host's animations, and spends them. The
 * service's message brings the animations and their first counts, gifts then add to `plays`, and
 * `play` takes one off. Where the member isn't the host, nothing is heard and both parts of the
 * state stay empty.
 */
import { createSlice } from '@/core/createSlice';
import { equalMe } from '@/core/session/member';
import type { LiveRoom } from '../room/Room';
import {
  animationsIn,
  type PlaysByEvent,
  type StreamerAnimation,
  withGiven,
  withNew,
} from './state/streamerAnimations';

declare module '../room/Room' {
  interface RoomParts {
    animations: ReturnType<typeof createStreamerAnimations>;
  }
}

/** The host's own animations, earned by members' gifts. */
export function createStreamerAnimations(room: LiveRoom) {
  const state = createSlice({
    streamerAnimation: [] as readonly StreamerAnimation[],
    plays: {} as PlaysByEvent,
  });
  if (room.isHost) {
    room.hear({
      RadioStreamerAnimation(sent) {
        const streamerAnimation = animationsIn(sent);
        state.change(({ plays }) => ({
          streamerAnimation,
          plays: withNew(plays, streamerAnimation),
        }));
      },
    });
    room.gifts.onGift(({ user, gift }) => {
      const { streamerAnimation } = state.get();
      const animation = streamerAnimation.find(({ event }) => event === gift?.category);
      // The host's own gifts earn nothing.
      if (!animation || equalMe(user)) return;
      // With a price of 100 and a balance of 60, a gift of 250 makes 310: three more plays, and 10
      // left over.
      state.change(({ plays }) => ({ plays: withGiven(plays, animation, gift?.coin ?? 0) }));
    });
  }
  return {
    ...state,
    play({ event, simulation_gift }: StreamerAnimation): void {
      const { count = 0, balance = 0 } = state.get().plays[event] ?? {};
      if (count < 1) return;
      // Taken off before sending, so a quick second call can't spend the same play.
      state.change(({ plays }) => ({
        plays: { ...plays, [event]: { count: count - 1, balance } },
      }));
      void room.gifts.sendGift({ ...simulation_gift, isHostAnimate: true });
    },
  };
}
