import type { ScreenLoaders } from '@/platform/navigator/types';
import type { ContentType } from './state/contentTypes';

export interface StarScreens {
  /** One list on its own. */
  'views.StarlistView': {
    contentType?: ContentType;
    /** The list from which a host calls members for a mission. */
    entryByAngel?: boolean;
  };
  /** Whom the lists show. */
  'views.VoiceTypeFilterModal': object;
}

export const starScreens: ScreenLoaders<StarScreens> = {
  'views.StarlistView': () => import('./screens/StarlistView'),
  'views.VoiceTypeFilterModal': () => import('./screens/VoiceTypeFilterModal'),
};
