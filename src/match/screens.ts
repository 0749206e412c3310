import type { ScreenLoaders } from '@/platform/navigator/types';
import type { Count } from './state/useTickets';

export interface MatchScreens {
  /** `tickets` are those for choosing whom to meet. */
  'views.GenderAgeFilterDialog': { tickets: Count };
}

export const matchScreens: ScreenLoaders<MatchScreens> = {
  'views.GenderAgeFilterDialog': () => import('./screens/GenderAgeFilterDialog'),
};
