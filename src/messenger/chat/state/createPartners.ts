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
import { type ChatRoom, callsOf } from '../ChatRoom';
import { fromHistory } from '../entries';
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
  /** The other member: a friend at once, others after the first page. A clan's room has `others`. */
  other?: User;
  others?: User[];
  /** One of `Room.State`. */
  state?: string;
  /** Some accounts of the service can't be written to or called. */
  invalidChat: boolean;
  /** The server's reason to hide the conversation. */
  refusal?: string;
}

/** Without an answer, none. */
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

type Detail = Omit<Partial<RoomDetail & GroupRoom>, 'state'>;

/** The relation between the two, completed by the history where the list or the opener didn't know it. */
function learned(
  roomCall: Partial<Room>,
  { mode, isPro, isFree, ...likes }: Detail,
): Partial<Room> {
  const { liked, likedByOther } = roomCall;
  const told: Partial<Room> = {
    // A paid conversation may have become one of friends.
    mode: mode ?? roomCall.mode,
    isPro: isPro ?? roomCall.isPro,
    isFree: isFree ?? roomCall.isFree,
    // Likes are never taken back, but a slow page may lack them.
    liked: likes.liked || liked,
    likedByOther: likes.likedByOther || likedByOther,
  };
  const isKnown = (Object.keys(told) as (keyof Room)[]).every((key) => told[key] === roomCall[key]);
  return isKnown ? roomCall : { ...roomCall, ...told };
}

/**
 * For a friend the list knows everything that an open conversation needs. For others the history tells who may write
 * and pays, also after a notice, which names a friend without the state.
 */
const knownFriend = ({ mode, other, state }: Partial<Room>): Partial<Partners> =>
  mode === 'normal' && other && state ? { other, state } : {};

const saysTheSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The members of a conversation, and their relation. Each page of the history updates them. */
export function createPartners(room: ChatRoom, { roomCall = {}, isStranger }: Opening) {
  const store = createStore<Partners>({ roomCall, invalidChat: false, ...knownFriend(roomCall) });
  const { get } = store;
  function change(fields: Partial<Partners>): void {
    const before = get();
    const isNews = (Object.keys(fields) as (keyof Partners)[]).some(
      (key) => fields[key] !== before[key],
    );
    if (isNews) store.set({ ...before, ...fields });
  }
  let isTold = false;
  let readOnlyMembers: Promise<Id[]> | undefined;
  let isClanSought = false;

  async function checkRestriction(): Promise<void> {
    readOnlyMembers ??= fetchReadOnlyMembers();
    const ids = await readOnlyMembers;
    const { other, invalidChat: before } = get();
    const invalidChat = ids.some((id) => equalMe({ id }) || sameId(id, other?.id));
    if (invalidChat !== before) change({ invalidChat });
  }

  /** A clan's notification names only the number of its conversation. */
  async function nameClan(): Promise<void> {
    if (room.kind !== 'clan' || isClanSought || get().roomCall.groupName) return;
    const first = { type: 'professional', limit: 9, offset: 0 };
    const rooms = await ApiClient.sharedInstance().fetchRooms(first);
    isClanSought = true;
    const clan = rooms.find(({ id, isGroupRoom }) => isGroupRoom && sameId(id, room.id));
    if (clan) change({ roomCall: { ...get().roomCall, ...clan } });
  }

  function take(detail: RoomDetail | GroupRoom, stateBefore?: string): void {
    const { roomCall, state, other: known } = get();
    const { BeUnfriended } = Room.State;
    const { other, others } = detail as Detail;
    isTold = true;
    change({
      other: saysTheSame(known, other) ? known : other,
      others,
      roomCall: learned(roomCall, detail as Detail),
      // A state heard during the request is newer.
      ...(state === stateBefore && {
        state: roomCall.state === BeUnfriended ? BeUnfriended : stateOf(detail),
      }),
    });
    quietly(checkRestriction);
    quietly(nameClan);
  }

  return {
    get,
    use: store.use,
    change,

    /** The member comes back, with what the list knows. */
    reopen(roomCall: Partial<Room>): void {
      const known = get();
      change({
        ...(!known.other && knownFriend(roomCall)),
        roomCall: { ...known.roomCall, ...roomCall },
      });
    },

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
        change({
          refusal: isRefused ? error.message : undefined,
          // No input: nobody would receive it.
          ...(isRefused && !isTold && { other: undefined }),
        });
        throw error;
      }
    },
  };
}
