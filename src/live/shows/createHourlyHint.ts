/*
 * Puts the host's hourly ranking into a slice and clears it after five seconds. A ranking without
 * `diff` or `next_diff` clears it at once. One with the same three figures as the last shown is
 * skipped, so a repeated message doesn't extend the hint.
 */
import { showHourlyRanking } from '@/core/config/liveRooms';
import { createSlice } from '@/core/createSlice';
import type { RoomNode } from '@/realtime/room/RoomNode';
import { ignoringNull, type LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    hourlyHint: ReturnType<typeof createHourlyHint>;
  }
}

type HourlyRanking = NonNullable<RoomNode['hourly_ranking']>;

const SHOWN_MS = 5_000;

const saying = ({ current_ranking, diff, next_diff }: HourlyRanking) =>
  [current_ranking, diff, next_diff].join();

/** Shows briefly that the host's hourly rank has changed. */
export function createHourlyHint(room: LiveRoom) {
  const state = createSlice<{ shown?: HourlyRanking }>({});
  let last = '';
  let stop = () => {};
  function hide() {
    stop();
    state.change({ shown: undefined });
  }
  room.hear({
    RadioHourlyRanking: ignoringNull((ranking) => {
      if (!ranking.diff || !ranking.next_diff) return hide();
      if (!showHourlyRanking() || saying(ranking) === last) return;
      // `hide` leaves this untouched, so a closed hint stays closed until one of its figures
      // changes.
      last = saying(ranking);
      stop();
      state.change({ shown: ranking });
      stop = room.after(SHOWN_MS, hide);
    }),
  });
  return { ...state, hide };
}
