import type { Picture } from './Picture';
import { flag, number, raw, record, serverRecord, text } from './serverRecord';

/** A conversation in the room list. */
export class Room extends serverRecord({
  id: number('id'),
  otherDisplay: raw<unknown>('otherDisplay'),
  /** The preview of the newest entry. */
  detail: raw<string | object>('detail'),
  unreadCount: number('unread_count'),
  /** When something last happened in it. */
  updatedAt: text('updated_at'),
  /** One of `Room.State`. */
  state: text('state'),
  /** One of `Room.Action`. */
  action: number('action'),
  latestRoomHistory: record('RoomHistory', 'latest_room_history'),
  other: record('User', 'other'),
  /** "normal" between friends, "professional" with a paid host. */
  mode: text('mode'),
  /** This member is the host of this paid room. */
  isPro: flag('is_pro'),
  isFree: flag('is_free'),
  liked: flag('liked'),
  likedByOther: flag('liked_by_other'),
  isGroupRoom: flag('is_group_room'),
  groupPicture: raw<Picture>('group_picture'),
  groupName: text('name'),
  isRandomTextRoom: flag('is_random_text_room'),
  /** One of `Room.RandomTextChatRoomState`. */
  randomTextChatRoomState: text('room_state'),
  /** The live room on offer was already shared into this room. */
  isShared: flag('is_shared'),
  isFromSpotlight: flag('is_from_spotlight_period'),
}) {
  static readonly State = {
    Normal: 'normal',
    Block: 'block',
    Unfriend: 'unfriend',
    BeUnfriended: 'be_unfriended',
    Deleted: 'deleted',
    /** The partner has no account any more. */
    Left: 'left',
  } as const;

  static readonly RandomTextChatRoomState = { Available: 'available', Locked: 'locked' } as const;

  static readonly Action = { Call: 1, Message: 2, Both: 3 } as const;
}
