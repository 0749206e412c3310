/*
 * Registers the profile screen with a dynamic import, so its code is loaded when the loader is
 * called.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { ProfileProps } from './ProfileProps';

/** Another member's profile. */
export interface PageScreens {
  'views.ProfileView': ProfileProps;
}

export const pageScreens: ScreenLoaders<PageScreens> = {
  'views.ProfileView': () => import('./screens/ProfileView'),
};
