import { closesItself } from '@/core/navigation';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';

/**
 * Opens the call where the search, or the first talk, left the two faces. Only its own controls close it. `beFree` runs
 * also when the call could not be drawn.
 */
export const openMatchCall = (mate: Mate, navigator: Navigator, beFree: () => void): void =>
  navigator.push({
    screen: 'views.MatchView',
    passProps: { mate },
    animated: 'fade',
    ...closesItself,
    onClosed: beFree,
  });
