import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

export function openAuthor(user: User, navigator: Navigator): void {
  const { id: userId, name, callable, official } = user;
  navigator.push({
    screen: 'views.ProfileView',
    title: name,
    passProps: { userId, user, starListId: userId, callable, viewFrom: 'forum' },
    navigatorButtons: {
      rightButtons: [
        {
          id: 'report',
          component: 'button.ReportButton',
          passProps: { userId, isOfficial: official, navigator },
        },
      ],
    },
  });
}
