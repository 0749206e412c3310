import { isInLiveRoom, liveRoom } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import { openRoom } from './OpenRoom';

/** Whether the member speaks in a live room, or has asked to. */
export const isOnAir = (): boolean =>
  isInLiveRoom() &&
  (equalMe({ id: liveRoom.get().hostId }) || openRoom()?.isOnlyListening === false);
