/*
 * Maps the names of the three voice games to their screens. Each loader imports its module only
 * when it is called, and the type demands a loader for each name.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';

/** Little games about the member's voice. */
export interface DivinationScreens {
  'views.VoiceDivinationView': object;
  'views.TarvelVoiceDivinationView': object;
  'views.OrlemCatDivinationView': object;
}

export const divinationScreens: ScreenLoaders<DivinationScreens> = {
  'views.VoiceDivinationView': () => import('./screens/VoiceDivinationView'),
  'views.TarvelVoiceDivinationView': () => import('./screens/TarvelVoiceDivinationView'),
  'views.OrlemCatDivinationView': () => import('./screens/OrlemCatDivinationView'),
};
