import type { ScreenLoaders } from '@/platform/navigator/types';

export interface MainScreens {
  /** `routerData` is the place of the tab to open. */
  'views.MainView': { routerData?: number | string };
}

export const mainScreens: ScreenLoaders<MainScreens> = {
  'views.MainView': () => import('./screens/MainView'),
};
