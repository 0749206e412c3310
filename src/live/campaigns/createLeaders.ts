import { ApiClient } from '@/api/ApiClient';
import type { HourRanking } from '@/api/routes/sideServices';
import { showHourlyRanking } from '@/core/config/liveRooms';
import { createSlice } from '@/core/createSlice';
import { quietly } from '@/core/quietly';
import { equalMe } from '@/core/session/member';
import { session } from '@/core/session/state';
import { hourCountDown, pkCountDown } from '@/core/time/clockTexts';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import type { LiveRoom } from '../room/Room';
import { type EventRoom, eventRoomOf, runsIn } from './state/eventRoom';

declare module '../room/Room' {
  interface RoomParts {
    leaders: ReturnType<typeof createLeaders>;
  }
}

type Kind = 'event' | 'hourly';

interface Leaders {
  /** The ranking that everybody looks at now. */
  kind?: Kind;
  /** Nothing until they are known. */
  users?: readonly User[];
  isOpen: boolean;
}

/** The ranking of the hour counts in its last minutes. */
const LATE_MINUTES = 5;
const OPEN_MS = 10_000;
const REFRESH_SECONDS = { event: 30, hourly: 10 } as const;

const client = ApiClient.sharedInstance();

export const isLate = () => hourCountDown()[1] < LATE_MINUTES;

/** Who leads: in an event that one room stands for, or among all hosts when the hour ends. */
export function createLeaders(room: LiveRoom) {
  const state = createSlice<Leaders>({ isOpen: false });
  let event: EventRoom = {};
  let hasOpened = false;

  async function load(kind: Kind): Promise<void> {
    const regionId = session.user?.favorLanguages?.[0];
    const { users = [] }: HourRanking =
      (await (kind === 'event'
        ? client.fetchEventCatnipRankings({ event: event.eventName ?? '' })
        : client.fetchLiveStreamHourRanking({ regionId, hourShift: 0 }))) ?? {};
    if (state.get().kind === kind) state.change({ users: ModelMapper(users, User) });
  }
  async function checkEvent(): Promise<void> {
    const { pk_room_user_id: user_id } = session.config ?? {};
    if (user_id === undefined) return;
    const is_allowlist_user = equalMe({ id: user_id });
    event = eventRoomOf(user_id, await client.getPkInfo({ user_id, is_allowlist_user }));
  }
  quietly(checkEvent);

  function kindNow(): Kind | undefined {
    if (room.pk.get().contest) return undefined;
    if (runsIn(event, room.host.id)) return 'event';
    return showHourlyRanking() && isLate() ? 'hourly' : undefined;
  }
  const open = () => state.change({ isOpen: true });
  const close = () => state.change({ isOpen: false });

  /** It comes up by itself once a visit; the one of the hour goes again. */
  function begin(kind: Kind | undefined) {
    state.change({ kind, users: undefined, isOpen: false });
    if (!kind) return;
    quietly(() => load(kind));
    if (hasOpened) return;
    hasOpened = true;
    open();
    if (kind === 'hourly') room.after(OPEN_MS, close);
  }
  room.everySecond((seconds) => {
    const kind = kindNow();
    if (kind !== state.get().kind) begin(kind);
    else if (kind && state.get().isOpen && seconds % REFRESH_SECONDS[kind] === 0)
      quietly(() => load(kind));
  });

  return {
    ...state,
    open,
    close,
    event: () => event,
    /** Until the ranking closes. */
    timeLeft: () =>
      (state.get().kind === 'event' ? pkCountDown(event.lastTime) : hourCountDown())[0],
  };
}
