/*
 * Keeps two lists of user ids, one per room, each replaced as a whole when that room's streaming
 * info arrives.
 */
import { createSlice } from '@/core/createSlice';
import type { RoomNode } from '@/realtime/room/RoomNode';
import type { LiveRoom } from '../../room/Room';

/**
 * Missing or disabled info gives an empty list, so no earlier sender remains.
 */
const sendersIn = (info: RoomNode['video_streaming_info']): readonly string[] =>
  info?.enabled ? Object.keys(info.users ?? {}) : [];

/** The ids with a visible camera in both rooms of a contest. */
export function createVideos(room: LiveRoom) {
  const videos = createSlice({ main: [] as readonly string[], other: [] as readonly string[] });
  room.hear({
    RadioVideoStreamingInfo: (info) => videos.change({ main: sendersIn(info) }),
    OtherVideoStreamingUser: (info) => videos.change({ other: sendersIn(info) }),
  });
  return videos;
}
