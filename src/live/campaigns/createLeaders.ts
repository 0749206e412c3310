import { ApiClient } from '@/api/ApiClient';
import type { HourRanking } from '@/api/routes/sideServices';
import { showHourlyRanking } from '@/core/config/liveRooms';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { liveRoom } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { hourCountDown, pkCountDown } from '@/core/time/clockTexts';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import type { LiveRoom } from '../room/Room';
import { type EventRoom, eventRoomOf, isRunning } from './state/eventRoom';

declare module '../room/Room' {
  interface RoomParts {
    leaders: ReturnType<typeof createLeaders>;
  }
}

type Kind = 'event' | 'hourly';

interface Leaders {
  /** The ranking that matters now. */
  kind?: Kind;
  /** Missing until they are loaded. */
  users?: readonly User[];
  hasFailed: boolean;
  isOpen: boolean;
  /** The event is about this room, so gifts here count for it. */
  isEventRoom: boolean;
}

/** The hourly ranking shows in the hour's last minutes. */
const LATE_MINUTES = 5;
const OPEN_MS = 10_000;
const REFRESH_SECONDS = { event: 30, hourly: 10 } as const;

const client = ApiClient.sharedInstance();

export const isLate = () => hourCountDown()[1] < LATE_MINUTES;

/** The leaders of an event that is about one room, or of all hosts at the end of the hour. */
export function createLeaders(room: LiveRoom) {
  const state = createSlice<Leaders>({ hasFailed: false, isOpen: false, isEventRoom: false });
  let event: EventRoom = {};
  let hasComeUp = false;

  async function fetchLeaders(kind: Kind): Promise<User[]> {
    const regionId = session.user?.favorLanguages?.[0];
    const { users = [] }: HourRanking =
      (await (kind === 'event'
        ? client.fetchEventCatnipRankings({ event: event.eventName ?? '' })
        : client.fetchLiveStreamHourRanking({ regionId, hourShift: 0 }))) ?? {};
    return ModelMapper(users, User);
  }
  /** If loading fails, the last list stays. */
  async function load(kind: Kind): Promise<void> {
    const users = await fetchLeaders(kind).catch(() => undefined);
    if (state.get().kind === kind) state.change(users ? { users } : { hasFailed: true });
  }
  async function checkEvent(): Promise<void> {
    const { pk_room_user_id: user_id } = session.config ?? {};
    if (user_id === undefined) return;
    const is_allowlist_user = equalMe({ id: user_id });
    event = eventRoomOf(user_id, await client.getPkInfo({ user_id, is_allowlist_user }));
  }
  quietly(checkEvent);

  const close = () => state.change({ isOpen: false });
  function open() {
    const { kind, users } = state.get();
    state.change({ isOpen: true, hasFailed: false });
    if (kind && !users) void load(kind);
  }
  /** Opens once per visit by itself, if there are leaders; the hourly ranking closes again. */
  async function begin(kind?: Kind): Promise<void> {
    state.change({ kind, users: undefined, hasFailed: false, isOpen: false });
    if (!kind) return;
    await load(kind);
    if (hasComeUp || state.get().kind !== kind || !state.get().users?.length) return;
    hasComeUp = true;
    open();
    if (kind === 'hourly') room.after(OPEN_MS, close);
  }

  function kindNow(): Kind | undefined {
    if (room.pk.get().contest) return undefined;
    // Not shown in the event's own room.
    if (isRunning(event) && !state.get().isEventRoom) return 'event';
    return showHourlyRanking() && isLate() ? 'hourly' : undefined;
  }
  room.everySecond((seconds) => {
    if (liveRoom.get().phase === 'minimized') return;
    state.change({ isEventRoom: isRunning(event) && room.isHostedBy(event.userId) });
    const { kind, isOpen } = state.get();
    const next = kindNow();
    if (next !== kind) void begin(next);
    else if (kind && isOpen && seconds % REFRESH_SECONDS[kind] === 0) void load(kind);
  });

  return {
    ...state,
    open,
    close,
    event: () => event,
    /** The time until the ranking closes. */
    timeLeft: () =>
      (state.get().kind === 'event' ? pkCountDown(event.lastTime) : hourCountDown())[0],
  };
}
