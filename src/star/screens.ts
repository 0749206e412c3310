import type { ScreenLoaders } from '@/platform/navigator/types';

export interface StarScreens {
  /** The members whom a host must call for a mission. */
  'views.StarlistView': object;
  /** Followed hosts who are on air. */
  'views.FollowingStreamerOnAirView': object;
  /** The filter of the lists. */
  'views.VoiceTypeFilterModal': object;
}

export const starScreens: ScreenLoaders<StarScreens> = {
  'views.StarlistView': () => import('./screens/StarlistView'),
  'views.FollowingStreamerOnAirView': () => import('./screens/FollowingStreamerOnAirView'),
  'views.VoiceTypeFilterModal': () => import('./screens/VoiceTypeFilterModal'),
};
