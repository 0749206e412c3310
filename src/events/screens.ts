/*
 * Collects the props and the loaders of the event screens, those of the mask feature included. The
 * interface and the object extend their mask counterparts in parallel, so a new mask screen added
 * there arrives here without a change.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';
import { type MaskScreens, maskScreens } from './masks/screens';
import type { Cover } from './start/showCover';

export interface EventScreens extends MaskScreens {
  /** A campaign's picture over the whole screen. */
  'views.CampaignPromotionView': Cover & { close: () => void };
  /** Events in live rooms. */
  'views.EventScheduleView': object;
}

/**
 * Each loader imports its module when called, which keeps the screens' code out of the initial
 * load.
 */
export const eventScreens: ScreenLoaders<EventScreens> = {
  ...maskScreens,
  'views.CampaignPromotionView': () => import('./screens/CampaignPromotionView'),
  'views.EventScheduleView': () => import('./screens/EventScheduleView'),
};
