import type { ScreenLoaders } from '@/platform/navigator/types';
import type { RoomEntry } from './room/Room';

export interface LiveScreens {
  'views.AngelRadioView': RoomEntry;
}

export const liveScreens: ScreenLoaders<LiveScreens> = {
  'views.AngelRadioView': () => import('./room/screens/AngelRadioView'),
};
