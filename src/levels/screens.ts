/*
 * Ties the names of the level screens to loaders. Each loader imports its view dynamically, so the
 * view's module is requested when the loader is called and not along with this table.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';

/** Levels of all kinds, and their benefits. */
export interface LevelsScreens {
  'views.VipBadgeLevelView': object;
  'views.VLevelRuleDescriptionView': object;
  /** The switches of VIP members. */
  'views.VipSettingView': object;
  'views.ToppedUpRecordsView': object;
  'views.StreamerLevelView': object;
  'views.GLevelView': object;
}

/**
 * Typed by `LevelsScreens`, so a new screen needs an entry in both.
 */
export const levelsScreens: ScreenLoaders<LevelsScreens> = {
  'views.VipBadgeLevelView': () => import('./screens/VipBadgeLevelView'),
  'views.VLevelRuleDescriptionView': () => import('./screens/VLevelRuleDescriptionView'),
  'views.VipSettingView': () => import('./screens/VipSettingView'),
  'views.ToppedUpRecordsView': () => import('./screens/ToppedUpRecordsView'),
  'views.StreamerLevelView': () => import('./screens/StreamerLevelView'),
  'views.GLevelView': () => import('./screens/GLevelView'),
};
