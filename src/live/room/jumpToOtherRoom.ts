import { hasRoom } from '@/core/hasRoom';
import type { User } from '@/models/User';
import { RadioManager } from './RadioManager';
import type { LiveRoom } from './Room';

/** Leads from a room to that of another host, on the same screen. Answers whether they are on air. */
export function jumpToOtherRoom({ navigator }: LiveRoom, user: User): boolean {
  const isOnAir = hasRoom(user);
  if (isOnAir) RadioManager.moveTo({ user, roomTopic: user.roomTopic }, navigator);
  return isOnAir;
}
