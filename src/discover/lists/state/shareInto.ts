import { ApiClient } from '@/api/ApiClient';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import type { Room } from '@/models/Room';

/** Shares a live room into a conversation. `arrive` shows that it is there, if need be later. */
export async function shareInto(room: Room, stream_room_id: Id, arrive: () => void): Promise<void> {
  const client = ApiClient.sharedInstance();
  const { id = '' } = room;
  const terms = { arrive };
  if (room.isGroupRoom)
    await sendOnce(client.streamRoomShareGroup, [{ group_room_id: id, stream_room_id }], terms);
  else if (room.isRandomTextRoom)
    await sendOnce(
      client.streamRoomShareRandomText,
      [{ random_text_room_id: id, stream_room_id }],
      terms,
    );
  else await sendOnce(client.streamRoomShareFriends, [{ id, stream_room_id }], terms);
  arrive();
}
