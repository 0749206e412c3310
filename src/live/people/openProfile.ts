import { shortName } from '@/core/wording';
import type { LiveRoom } from '../room/Room';
import type { Person } from './state/Person';

/** Leads from the room to somebody's page. Name and face are there at once. */
export function openProfile({ navigator }: Pick<LiveRoom, 'navigator'>, person: Person): void {
  const { id, name, avatar, gender } = person;
  navigator.push({
    screen: 'views.ProfileView',
    title: shortName(name),
    passProps: {
      userId: id,
      user: { id: Number(id), name, gender, ...(avatar && { profilePicture: { url: avatar } }) },
      viewFrom: 'live',
      starListId: id,
    },
  });
}
