import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ProfileProps } from '@/profile/page/ProfileProps';

/** Opens the profile of somebody who has written something, or liked it. */
export function openAuthor(
  user: User,
  navigator: Navigator,
  { viewFrom = 'forum', starListId = user.id }: Partial<ProfileProps> = {},
): void {
  const { id: userId, name, callable } = user;
  navigator.push({
    screen: 'views.ProfileView',
    title: name,
    passProps: { userId, user, starListId, callable, viewFrom },
  });
}
