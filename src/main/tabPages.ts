import type { ComponentType } from 'react';
import type { TabId } from '@/core/mainScreen/UserTabs';
import type { Navigator } from '@/platform/navigator/types';

export type TabPage = ComponentType<{ navigator: Navigator }>;
type TabPageLoader = () => Promise<{ default: TabPage }>;

/**
 * The page of each main tab; "personal" has no button and is reached by its place alone.
 * A page keeps its state while another is shown, and its effects rest meanwhile.
 */
export const tabPages: Record<TabId | 'personal', TabPageLoader> = {
  match: () => import('@/match/PartyView'),
  star: () => import('@/star/StarTab'),
  angel: () => import('@/star/AngelTab'),
  message: () => import('@/messenger/lists/RoomHistoryListView'),
  ollive: () => import('@/star/LiveTab'),
  forum: () => import('@/forum/lists/ForumListView'),
  discover: () => import('@/discover/DiscoverView'),
  game: () => import('@/games/GameTab'),
  live: () => import('@/lobby/HomeKivoView'),
  prom: () => import('@/events/PromTab'),
  foolsday: () => import('@/events/FoolsDayTab'),
  dev: () => import('@/picks/TopPicksTab'),
  personal: () => import('@/purchase/StoreTab'),
};
