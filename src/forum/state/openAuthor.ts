import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';

export const openAuthor = ({ id: userId, name, callable, official }: User, navigator: Navigator) =>
  navigator.push({
    screen: 'views.ProfileView',
    title: name,
    passProps: { userId, starListId: userId, callable, viewFrom: 'forum' },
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
