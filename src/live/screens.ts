import type { ScreenLoaders } from '@/platform/navigator/types';

export interface LiveScreens {
  'views.AngelRadioView': Record<string, unknown>;
}

export const liveScreens: ScreenLoaders<LiveScreens> = {
  'views.AngelRadioView': () => import('./screens/LiveRoomPlaceholder'),
};
