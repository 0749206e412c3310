import type { ScreenLoaders } from '@/platform/navigator/types';

export interface LobbyScreens {
  /** The partner's live product, also a main tab. */
  'views.HomeKivoView': object;
}

export const lobbyScreens: ScreenLoaders<LobbyScreens> = {
  'views.HomeKivoView': () => import('./HomeKivoView'),
};
