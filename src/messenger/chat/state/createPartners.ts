import { ApiClient } from '@/api/ApiClient';
import { isRefusal, ServerError } from '@/api/ServerError';
import { createStore } from '@/core/createStore';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { GroupRoom } from '@/models/GroupRoom';
import { Room } from '@/models/Room';
import type { RoomDetail } from '@/models/RoomDetail';
import type { User } from '@/models/User';
import { type ChatRoom, callsOf } from './ChatRoom';
import { fromHistory } from './entries';
import type { Messages } from './messages';

/** How a conversation is opened. */
export interface Opening {
  roomCall?: Partial<Room>;
  /** A host writes to a member, which counts towards the host's mission. */
  isFromHost?: boolean;
  /** Two strangers have just met here, and neither knows who the other is. */
  isStranger?: boolean;
}

interface Partners {
  /** The conversation as its list knew it when it was opened, with the likes since. */
  roomCall: Partial<Room>;
  /** The other member, once the first page has come; a clan's room has `others`. */
  other?: User;
  others?: User[];
  /** One of `Room.State`. */
  state?: string;
  /** Some accounts of the service can't be written to or called. */
  invalidChat: boolean;
  /** Why the server does not show the conversation. */
  refusal?: string;
}

/** When the server doesn't tell, there are none. */
const fetchReadOnlyMembers = (): Promise<Id[]> =>
  ApiClient.sharedInstance()
    .getAdaStreamers()
    .then(({ ada_streamer_list }) => ada_streamer_list ?? [])
    .catch(() => []);

const stateNames: Partial<Record<string | number, string>> = {
  0: Room.State.Normal,
  1: Room.State.Block,
};
const stateOf = (room: RoomDetail | GroupRoom) => {
  const state = room.state as string | number | undefined;
  return stateNames[state ?? ''] ?? String(state);
};

/** Who talks in a conversation, and how they stand to each other. Each page of the history tells it anew. */
export function createPartners(room: ChatRoom, { roomCall = {}, isStranger }: Opening) {
  const store = createStore<Partners>({ roomCall, invalidChat: false });
  const { get } = store;
  const change = (fields: Partial<Partners>) => store.set({ ...get(), ...fields });
  let readOnlyMembers: Promise<Id[]> | undefined;

  async function checkRestriction(): Promise<void> {
    readOnlyMembers ??= fetchReadOnlyMembers();
    const ids = await readOnlyMembers;
    const { other, invalidChat: before } = get();
    const invalidChat = ids.some((id) => equalMe({ id }) || sameId(id, other?.id));
    if (invalidChat !== before) change({ invalidChat });
  }

  function take(detail: RoomDetail | GroupRoom, stateBefore?: string): void {
    const { roomCall, state } = get();
    const { BeUnfriended } = Room.State;
    const { other, others, mode } = detail as Omit<Partial<RoomDetail & GroupRoom>, 'state'>;
    // Two who have talked for money may have become friends.
    const hasChanged = mode !== undefined && mode !== roomCall.mode;
    change({
      other,
      others,
      roomCall: hasChanged ? { ...roomCall, mode } : roomCall,
      // What has been heard of it meanwhile is newer.
      ...(state === stateBefore && {
        state: roomCall.state === BeUnfriended ? BeUnfriended : stateOf(detail),
      }),
    });
    quietly(checkRestriction);
  }

  return {
    get,
    use: store.use,
    change,

    /** A page of the entries, the newest first. */
    async fetch(page: { limit: number; offset: number }): Promise<Messages> {
      const { state } = get();
      try {
        const detail = await callsOf(room).history(room.id, page);
        if (!detail) throw new ServerError({ message: Strings.somethingWrong });
        if (!isStranger) take(detail, state);
        return (detail.histories ?? []).map((history) => fromHistory(history, detail)).reverse();
      } catch (error) {
        const isRefused = isRefusal(error);
        change({ refusal: isRefused ? error.message : undefined });
        throw error;
      }
    },
  };
}
