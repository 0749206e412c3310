import { closesItself } from '@/core/navigation';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';

/**
 * The call goes on where the search, or the first talk, has left the two. Only its own controls lead away from it.
 * `beFree` runs also after a call that could not be drawn.
 */
export const openMatchCall = (mate: Mate, navigator: Navigator, beFree: () => void): void =>
  navigator.push({
    screen: 'views.MatchView',
    passProps: { mate },
    animated: 'fade',
    ...closesItself,
    onClosed: beFree,
  });
