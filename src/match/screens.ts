import type { Mate } from '@/models/Mate';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { Count } from './state/useTickets';

export interface MatchScreens {
  /** The call with a partner, or the one that follows with a new friend. */
  'views.MatchView': { mate: Mate };
  'views.WaitingView': { hide?: () => void };
  /** `tickets` are those for choosing whom to meet. */
  'views.GenderAgeFilterDialog': { tickets: Count };
}

export const matchScreens: ScreenLoaders<MatchScreens> = {
  'views.MatchView': () => import('./call/screens/MatchView'),
  'views.WaitingView': () => import('./screens/WaitingScreen'),
  'views.GenderAgeFilterDialog': () => import('./screens/GenderAgeFilterDialog'),
};
