import type { KnightHistory } from '@/models/KnightInfo';
import type { Navigator } from '@/platform/navigator/types';

/** Leads to a knight's page. */
export const openKnight = (navigator: Navigator, { id, name }: KnightHistory): void =>
  navigator.push({
    screen: 'views.ProfileView',
    title: name?.split(', ')[0],
    passProps: { userId: id, viewFrom: 'live' },
  });
