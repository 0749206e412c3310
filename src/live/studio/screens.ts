import type { RadioCampaign } from '@/api/routes/sideServices';
import type { Category } from '@/core/config/categories';
import type { ViewFrom } from '@/models/ViewFrom';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { CampaignItem } from './state/campaigns';

/** The screens to prepare and start a stream. */
export interface StudioScreens {
  'views.StartStreamingSettingView': {
    /** Streams started from the voice rooms have no video. */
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
  /** The ranking of hosts in this hour. */
  'views.LiveHourRankingView': object;
}

export const studioScreens: ScreenLoaders<StudioScreens> = {
  'views.StartStreamingSettingView': () => import('./screens/StartStreamingSettingView'),
  'views.LiveCategorySettingView': () => import('./screens/LiveCategorySettingView'),
  'views.LiveCampaignSettingView': () => import('./screens/LiveCampaignSettingView'),
  'views.LiveHourRankingView': () => import('./screens/LiveHourRankingView'),
};
