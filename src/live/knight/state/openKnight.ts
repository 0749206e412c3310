import { shortName } from '@/core/wording';
import type { KnightHistory } from '@/models/KnightInfo';
import type { Navigator } from '@/platform/navigator/types';

/** Leads to a knight's page. */
export const openKnight = (navigator: Navigator, { id, name }: KnightHistory): void =>
  navigator.push({
    screen: 'views.ProfileView',
    title: shortName(name),
    passProps: { userId: id, viewFrom: 'live' },
  });
