import type { ScreenLoaders } from '@/platform/navigator/types';

/** The moments at which somebody may be asked to rate the app. */
const Scene = {
  Daytime: 'RatingDaytime',
  Queue: 'RatingQueue',
  Happy: 'RatingHappy',
  StarCall: 'StarCall',
} as const;

export interface RewardsScreens {
  /** Free cans for small favours. */
  'views.RewardView': object;
  /** `done` hears that the story was taken, and its cans have come. */
  'views.ShareStoryView': { done: () => void };
  'views.RatingView': { scene?: (typeof Scene)[keyof typeof Scene]; closeModal: () => void };
  /** Today's rewards for videos. */
  'views.RewardedView': object;
  'views.SpotlightResultView': object;
}

export const rewardsScreens: ScreenLoaders<RewardsScreens> = {
  'views.RewardView': () => import('./screens/RewardView'),
  'views.ShareStoryView': () => import('./screens/ShareStoryView'),
  'views.RatingView': () => import('./screens/RatingView'),
  'views.RewardedView': () => import('./screens/RewardedView'),
  'views.SpotlightResultView': () => import('./screens/SpotlightResultView'),
};
