import type { ComponentType } from 'react';
import type { Navigator } from '@/platform/navigator/types';

type LayerLoader = () => Promise<{ default: ComponentType<{ navigator: Navigator }> }>;

/** Strips between the open page and the tab bar, which cover neither. */
export const strips: readonly LayerLoader[] = [() => import('@/live/RoomBubble')];

/**
 * Layers over the main screen and its tab bar, the lowest first. Each decides by itself when there is something
 * to see; its code comes when the tabs are there.
 */
export const layers: readonly LayerLoader[] = [
  () => import('@/forum/detail/WaveLayer'),
  () => import('@/match/SearchLayer'),
  () => import('@/games/GameLayer'),
  () => import('@/rewards/SpotlightLayer'),
  () => import('@/auth/ChangedTerms'),
];
