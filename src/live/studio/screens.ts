import type { RadioCampaign } from '@/api/routes/sideServices';
import type { Category } from '@/core/config/categories';
import type { ViewFrom } from '@/models/ViewFrom';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { CampaignItem } from './state/campaigns';

/** Where hosts go on air, and what they choose before. */
export interface StudioScreens {
  'views.StartStreamingSettingView': {
    /** Rooms that begin among the voice rooms have no picture. */
    viewFrom?: ViewFrom;
  };
  'views.LiveCategorySettingView': {
    items: readonly Category[];
    selectedCatgory?: string;
    setSelectedCatgory: (category: string) => void;
  };
  'views.LiveCampaignSettingView': {
    items: readonly CampaignItem[];
    radioCampaign?: RadioCampaign;
    setRadioCampaign: (campaign: RadioCampaign) => void;
  };
  /** How the hosts of this hour stand. */
  'views.LiveHourRankingView': object;
}

export const studioScreens: ScreenLoaders<StudioScreens> = {
  'views.StartStreamingSettingView': () => import('./screens/StartStreamingSettingView'),
  'views.LiveCategorySettingView': () => import('./screens/LiveCategorySettingView'),
  'views.LiveCampaignSettingView': () => import('./screens/LiveCampaignSettingView'),
  'views.LiveHourRankingView': () => import('./screens/LiveHourRankingView'),
};
