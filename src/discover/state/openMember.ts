import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { ProfileProps } from '@/profile/page/ProfileProps';

/** Leads from a list to one of its members. */
export const openMember = (
  user: User,
  navigator: Navigator,
  from: Partial<ProfileProps> = {},
): void =>
  navigator.push({
    screen: 'views.ProfileView',
    title: user.name,
    passProps: { userId: user.id, user, callable: user.callable, ...from },
  });
