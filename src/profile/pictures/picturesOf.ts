import type { User } from '@/models/User';
import { faceOf } from '@/ui/faceOf';
import type { ProfilePicture } from './ProfilePicture';

/** The index of the picture's name in its address. */
const NAME_PART = 6;

/** The profile picture, then the others. Administrators also see their names. */
export function picturesOf(member: User, isAdmin = false): ProfilePicture[] {
  const others = (member.profilePictures ?? []).map((profilePicture) =>
    faceOf({ profilePicture }, 'profile', 'large'),
  );
  // Pictures under review have no address yet.
  const sources = [
    faceOf(member, 'profile', 'large'),
    ...others.filter((source) => Object(source).uri),
  ];
  return sources.map((source, place) => ({
    source,
    preview: place === 0 ? faceOf(member) : undefined,
    picId: isAdmin ? Object(source).uri?.split('/')[NAME_PART] : undefined,
  }));
}
