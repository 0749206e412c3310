import type { ScreenLoaders } from '@/platform/navigator/types';

export interface StarScreens {
  /** From here a host calls members for a mission. */
  'views.StarlistView': object;
  /** Whom the member follows, on air now. */
  'views.FollowingStreamerOnAirView': object;
  /** Whom the lists show. */
  'views.VoiceTypeFilterModal': object;
}

export const starScreens: ScreenLoaders<StarScreens> = {
  'views.StarlistView': () => import('./screens/StarlistView'),
  'views.FollowingStreamerOnAirView': () => import('./screens/FollowingStreamerOnAirView'),
  'views.VoiceTypeFilterModal': () => import('./screens/VoiceTypeFilterModal'),
};
