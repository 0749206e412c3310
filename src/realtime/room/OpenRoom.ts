import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';
import type { Place } from '../database/Place';
import { Listeners } from './Listeners';
import type { ReadChild, RtmConfig } from './RoomNode';
import type { Seen } from './tellNews';

export const roomNode = (id: Id) => liveDatabase.child('radio_room', id);

/** The member's live room, from entering to leaving, even while it is minimized. */
export class OpenRoom {
  readonly node: Place;
  readonly listeners = new Listeners();
  /** The last reported values of the node. */
  readonly seen: Seen = new Map();
  /** The node's newest value. */
  latest?: ReadChild;
  isMinimized = false;
  /** Resolves when the member is counted as a listener. */
  counted: Promise<unknown> = Promise.resolve();
  /** Whether the next message may announce that the member has joined. */
  mayTellJoin = false;
  /** Members whom administrators have barred from writing in all rooms. */
  blockListByAdmin: Id[] = [];
  rtmConfig: RtmConfig = {};
  /** Whether senders add gifts to the room's totals: not if false or "no". */
  updatesGifts: boolean | string | undefined = true;

  constructor(
    readonly id: Id,
    readonly isHost: boolean,
    readonly hostId?: Id,
    readonly region?: number,
  ) {
    this.node = roomNode(id);
  }

  /** False for the host, and for members who have a seat or have asked for one: they can't take calls. */
  get isOnlyListening(): boolean {
    const seat = this.latest?.('on_air')?.[String(session.user?.id)];
    return !this.isHost && (!seat || seat.type === 'cancel');
  }
}

let open: OpenRoom | undefined;
let before: OpenRoom | undefined;

export const openRoom = () => open;
export function setOpenRoom(room: OpenRoom | undefined) {
  if (open) before = open;
  open = room;
}

/** The open room or the previous one, if it has this id. */
export const knownRoom = (id?: Id) => [open, before].find((room) => sameId(room?.id, id));
