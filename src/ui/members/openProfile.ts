import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { shortName } from '@/core/wording';
import type { User } from '@/models/User';
import { isOpen } from '@/platform/navigator/navigator';
import type { Navigator, Screens } from '@/platform/navigator/types';

/** The opener's data of a member, shown until the profile has loaded. */
export type KnownMember = Omit<Partial<User>, 'id'> & { id?: Id };

type Options = Omit<Screens['views.ProfileView'], 'userId' | 'user'>;

/** Opens a member's profile, unless it is in view already: the posts there lead to it, too. */
export function openProfile(user: KnownMember, navigator: Navigator, options: Options = {}): void {
  const { id: userId, name } = user;
  if (isOpen('views.ProfileView', (shown) => sameId(shown.userId, userId))) return;
  navigator.push({
    screen: 'views.ProfileView',
    title: shortName(name),
    passProps: { userId, user, ...options },
  });
}
