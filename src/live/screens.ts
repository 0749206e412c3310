import type { ScreenLoaders } from '@/platform/navigator/types';
import type { RoomEntry } from './room/Room';
import { type StudioScreens, studioScreens } from './studio/screens';

export interface LiveScreens extends StudioScreens {
  'views.AngelRadioView': RoomEntry;
}

export const liveScreens: ScreenLoaders<LiveScreens> = {
  ...studioScreens,
  'views.AngelRadioView': () => import('./room/screens/AngelRadioView'),
};
