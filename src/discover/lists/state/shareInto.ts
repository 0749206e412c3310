import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import type { Room } from '@/models/Room';

/**
 * Shares a live room into a conversation. `onShared` runs when that is done, even if the member has read meanwhile that
 * there is no connection.
 */
export async function shareInto(
  room: Room,
  stream_room_id: Id,
  onShared: () => void,
): Promise<void> {
  const client = ApiClient.sharedInstance();
  const { id = '' } = room;
  function arrive(): void {
    onShared();
    // The conversation and its list have a new entry.
    EventBus.emit('updateRoomList');
  }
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
