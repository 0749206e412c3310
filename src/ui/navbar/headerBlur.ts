import type { User } from '@/models/User';
import { isIOS } from '@/platform/os';

export interface ChatPartner {
  user: User;
  /** The room was opened from the star list. */
  isStar?: boolean;
  isRandomTextRoom?: boolean;
  /** The partner of a random text chat stays anonymous until both agree. */
  isRoomLocked?: boolean;
}

/** The blur radius of the partner's picture. Members who have paid for it see strangers clearly. */
export function headerBlur(partner: ChatPartner, me?: User): number {
  const { user, isStar, isRandomTextRoom, isRoomLocked } = partner;
  if (isRandomTextRoom) return isRoomLocked ? (isIOS ? 5 : 7) : 0;
  const isBlurred = isStar
    ? !me?.membership?.is_star_premium && me?.enableStarRecordBlur
    : !me?.membership?.is_premium;
  return isBlurred && !user.isAngel ? (isIOS ? 5 : 2) : 0;
}
