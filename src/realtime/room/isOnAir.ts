import { isInLiveRoom, liveRoom } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import { openRoom } from './OpenRoom';

/** Whoever speaks in a live room, or wants to, is not disturbed. */
export const isOnAir = (): boolean =>
  isInLiveRoom() &&
  (equalMe({ id: liveRoom.get().hostId }) || openRoom()?.isOnlyListening === false);
