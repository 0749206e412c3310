import { getTheme } from '@/core/Theme';
import type { NavigatorStyle } from '@/platform/navigator/types';

const EVENING = '#2A1430';

/** The ground between the first screen and the main one, from top to bottom: the former's light, fading. */
export const dusk = [EVENING, '#140C18', getTheme().olNight] as const;

/** The navigation bar above it. */
export const duskBar: NavigatorStyle = { navBarBackgroundColor: EVENING, navBarNoBorder: true };
