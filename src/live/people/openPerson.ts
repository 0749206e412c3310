import { openProfile } from '@/ui/members/openProfile';
import type { LiveRoom } from '../room/Room';
import type { Person } from './state/Person';

/** Opens a member's profile from the room. Name and face show at once. */
export function openPerson({ navigator }: Pick<LiveRoom, 'navigator'>, person: Person): void {
  const { id, name, avatar, gender } = person;
  const profilePicture = avatar ? { url: avatar } : undefined;
  openProfile({ id, name, gender, profilePicture }, navigator, { viewFrom: 'live' });
}
