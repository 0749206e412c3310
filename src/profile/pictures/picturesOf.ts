import type { User } from '@/models/User';
import { faceOf } from '@/ui/faceOf';
import type { ProfilePicture } from './ProfilePicture';

/** Where the picture's own name stands in its address. */
const NAME_PART = 6;

/** The face first, then the other pictures. Administrators see how each is called. */
export function picturesOf(member: User, isAdmin = false): ProfilePicture[] {
  const others = (member.profilePictures ?? []).map((profilePicture) =>
    faceOf({ profilePicture }, 'profile', 'large'),
  );
  // What has not been looked through yet has no address of its own.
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
