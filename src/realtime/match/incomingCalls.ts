import { EventBus } from '@/core/EventBus';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { ModelMapper } from '@/models/ModelMapper';
import { RoomCall } from '@/models/RoomCall';
import { isOnAir } from '../room/isOnAir';

declare module '@/core/EventBus' {
  interface Events {
    /** Somebody calls while the member waits for a match. The caller hears that the member is busy. */
    CallWhileSeeking: RoomCall;
  }
}

interface CallNews {
  exist?: boolean;
  room_call?: unknown;
}

/** Nobody can answer a call that has no id. */
function callIn({ room_call }: CallNews): RoomCall | undefined {
  const call = ModelMapper(room_call, RoomCall);
  return call?.call?.id === undefined ? undefined : call;
}

/** A call that was placed while the member was away and still rings. */
export function takeWaitingCall(news: CallNews): void {
  const call = news.exist && callIn(news);
  if (call) EventBus.emit('incomingCall', call);
}

/** Offers a call to a member who is free or only listens to a live room; everybody else is busy. */
export function takeCall(news: CallNews, answer?: (text: string) => void): void {
  const call = callIn(news);
  const { callState, CallState } = session;
  // A live room can be left for a call, except by those who speak there.
  const isInRoom = callState === CallState.Calling && isInLiveRoom();
  const isFree = (callState === CallState.None || isInRoom) && !isOnAir();
  answer?.(isFree ? 'received' : 'busy');
  if (!call) return;
  if (isFree) EventBus.emit('incomingCall', call);
  if (callState === CallState.Seeking) EventBus.emit('CallWhileSeeking', call);
}
