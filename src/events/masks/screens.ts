/*
 * Ties the mask profile screen's name to the props it takes and to a loader that imports its
 * module on demand.
 */
import type { PharmacyFeature } from '@/api/routes/sideServices';
import type { ScreenLoaders } from '@/platform/navigator/types';

export interface MaskScreens {
  'views.NearbyMaskProfileView': { item: PharmacyFeature };
}

export const maskScreens: ScreenLoaders<MaskScreens> = {
  'views.NearbyMaskProfileView': () => import('./screens/NearbyMaskProfileView'),
};
