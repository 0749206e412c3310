import { Room } from './Room';
import { flag, number, raw, record, records, serverRecord, text } from './serverRecord';

/** One conversation with a page of its entries. */
export class RoomDetail extends serverRecord({
  id: number('id'),
  me: record('User', 'me'),
  other: record('User', 'other'),
  /** One of `RoomDetail.Action`. */
  action: number('action'),
  /** One of `Room.State`; older answers have the number of `RoomDetail.State`. */
  state: raw<string | number>('state'),
  histories: records('RoomHistory', 'histories'),
  mode: text('mode'),
  isPro: flag('is_pro'),
  isFree: flag('is_free'),
  liked: flag('liked'),
  likedByOther: flag('liked_by_other'),
  randomTextChatRoomState: text('room_state'),
}) {
  static readonly Action = Room.Action;

  static readonly State = { Normal: 0, Block: 1, Mute: 2, Blocked: 3 } as const;
}
