/*
 * Decides what a viewer finds locked on a profile, from the way in, the viewer's settings and the
 * member. `lockOf` first asks whether the whole profile is covered, and only otherwise describes a
 * picture lock, with its key from `keyOf`.
 */
import type { User } from '@/models/User';
import type { PictureLock } from '../../pictures/PictureLock';
import { type ViewFrom, wayIn } from './waysIn';

/** Whether the whole profile needs premium. Hosts are visible to everybody. */
function needsPremium(viewFrom: ViewFrom | undefined, viewer: User, member: User): boolean {
  const { locks } = wayIn(viewFrom);
  const { profileLockConfig, enableStarRecordBlur, membership } = viewer;
  if (member.isAngel) return false;
  if (locks === 'asFriend') return Boolean(profileLockConfig?.new_friend_premium_lock);
  return locks === 'asRecord' && Boolean(enableStarRecordBlur) && !membership?.is_star_premium;
}

function keyOf(viewFrom: ViewFrom | undefined, viewer: User, member: User): PictureLock['key'] {
  const { star_forum_pic_lock, new_friend_pic_lock } = viewer.profileLockConfig ?? {};
  const { locks } = wayIn(viewFrom);
  const cans = member.profileUnlockPrice;
  if (locks === 'asStar' && star_forum_pic_lock) return 'membership';
  // A price of 0 still makes a key, since only undefined is ruled out.
  return locks === 'asFriend' && new_friend_pic_lock && cans !== undefined ? { cans } : undefined;
}

/** The locked part for this viewer: everything, some pictures, or nothing. */
export function lockOf(
  viewFrom: ViewFrom | undefined,
  viewer: User,
  member: User,
): 'everything' | PictureLock | undefined {
  // Where this rule holds, the picture lock is never reached: `is_premium` lifts everything, even
  // if `member.isPicLocked` is set.
  if (needsPremium(viewFrom, viewer, member))
    return viewer.membership?.is_premium ? undefined : 'everything';
  if (wayIn(viewFrom).locks !== 'always' && !member.isPicLocked) return undefined;
  return {
    ownerId: member.id ?? '',
    from: member.picLockStartAt ?? 0,
    key: keyOf(viewFrom, viewer, member),
  };
}
