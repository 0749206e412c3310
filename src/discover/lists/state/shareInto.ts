import { ApiClient } from '@/api/ApiClient';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import type { Room } from '@/models/Room';

/** Shares a live room into a conversation. */
export function shareInto(room: Room, stream_room_id: Id): Promise<unknown> {
  const client = ApiClient.sharedInstance();
  const { id = '' } = room;
  if (room.isGroupRoom)
    return sendOnce(client.streamRoomShareGroup, [{ group_room_id: id, stream_room_id }]);
  return room.isRandomTextRoom
    ? sendOnce(client.streamRoomShareRandomText, [{ random_text_room_id: id, stream_room_id }])
    : sendOnce(client.streamRoomShareFriends, [{ id, stream_room_id }]);
}
