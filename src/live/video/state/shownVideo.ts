import { sameId } from '@/core/sameId';
import type { User } from '@/models/User';
import type { RoomNode } from '@/realtime/room/RoomNode';

/** The engine's id of the member's own camera. */
export const OWN_CAMERA = 0;

export const sendersIn = (info: RoomNode['video_streaming_info']): number[] =>
  info?.enabled ? Object.keys(info.users ?? {}).map(Number) : [];

interface Videos {
  senders: readonly number[];
  arriving: readonly number[];
}

/** The id of the shown video: missing before it arrives, and for members who may only listen. */
export function shownVideo({ senders, arriving }: Videos, me?: User): number | undefined {
  if (!me?.videoStreamingConfig?.enable_to_watch) return undefined;
  return senders
    .map((id) => (sameId(id, me.id) ? OWN_CAMERA : id))
    .find((id) => arriving.includes(id));
}
