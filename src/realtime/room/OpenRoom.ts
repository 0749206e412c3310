import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { liveDatabase } from '../database/databases';
import type { Place } from '../database/Place';
import { Listeners } from './Listeners';
import type { ReadChild, RtmConfig } from './RoomNode';
import type { Seen } from './tellNews';

export const roomNode = (id: Id) => liveDatabase.child('radio_room', id);

/** The live room that the member is in, from entering to leaving. A minimized one stays open. */
export class OpenRoom {
  readonly node: Place;
  readonly listeners = new Listeners();
  /** What was told of the node last. */
  readonly seen: Seen = new Map();
  /** The node's newest value. */
  latest?: ReadChild;
  isMinimized = false;
  /** Done when the room counts the member as a listener. */
  counted: Promise<unknown> = Promise.resolve();
  /** The next message may be the one that says the member has joined. */
  mayTellJoin = false;
  /** Members whom administrators have barred from commenting in every room. */
  blockListByAdmin: Id[] = [];
  rtmConfig: RtmConfig = {};
  /** Senders add their gifts to the room's totals, unless this is false or "no". */
  updatesGifts: boolean | string | undefined = true;

  constructor(
    readonly id: Id,
    readonly isHost: boolean,
    readonly hostId?: Id,
    readonly region?: number,
  ) {
    this.node = roomNode(id);
  }

  /** Neither the host nor somebody who has a seat, or has asked for one: whoever only listens can be called. */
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

/** The room with this id, if it is the open one or the one that was open before. */
export const knownRoom = (id?: Id) => [open, before].find((room) => sameId(room?.id, id));
