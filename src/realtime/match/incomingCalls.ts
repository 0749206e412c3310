import { EventBus } from '@/core/EventBus';
import { isBusyInRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { RoomCall } from '@/models/RoomCall';
import { isOnAir } from '../room/isOnAir';

declare module '@/core/EventBus' {
  interface Events {
    /** A call while the member waits for a match. The caller is told that they are busy. */
    CallWhileSeeking: RoomCall;
  }
}

interface CallNews {
  exist?: boolean;
  room_call?: unknown;
}

/** Calls without an id can't be answered. */
function callIn({ room_call }: CallNews): RoomCall | undefined {
  const call = ModelMapper(room_call, RoomCall);
  return call?.call?.id === undefined ? undefined : call;
}

/** A call that came while the member was offline, and still rings. */
export function takeWaitingCall(news: CallNews): void {
  const call = news.exist && callIn(news);
  if (call) EventBus.emit('incomingCall', call);
}

/** Accepts calls for members who are free or only listen to a live room; all others are busy. */
export function takeCall(news: CallNews, answer?: (text: string) => void): void {
  const call = callIn(news);
  const { callState, CallState } = session;
  // Members who speak in a live room can't leave it for a call.
  const isInRoom = callState === CallState.Calling && isBusyInRoom();
  const isFree = (callState === CallState.None || isInRoom) && !isOnAir();
  answer?.(isFree ? 'received' : 'busy');
  if (!call) return;
  if (isFree) EventBus.emit('incomingCall', call);
  if (callState === CallState.Seeking) EventBus.emit('CallWhileSeeking', call);
}
