import { sameId } from '@/core/sameId';
import type { User } from '@/models/User';
import { isOpen } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import type { ProfileProps } from '@/profile/page/ProfileProps';

/** Opens the profile of somebody who has written something, or liked it. Their posts stand on that page, too. */
export function openAuthor(
  user: User,
  navigator: Navigator,
  { viewFrom = 'forum', starListId = user.id }: Partial<ProfileProps> = {},
): void {
  const { id: userId, name, callable } = user;
  if (isOpen('views.ProfileView', (shown) => sameId(shown.userId, userId))) return;
  navigator.push({
    screen: 'views.ProfileView',
    title: name,
    passProps: { userId, user, starListId, callable, viewFrom },
  });
}
