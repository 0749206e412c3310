import { closesItself } from '@/core/navigation';
import type { Mate } from '@/models/Mate';
import type { Navigator } from '@/platform/navigator/types';

/** The call goes on where the search, or the first talk, has left the two. Only its own controls lead away from it. */
export const openMatchCall = (mate: Mate, navigator: Navigator): void =>
  navigator.push({
    screen: 'views.MatchView',
    passProps: { mate },
    animated: 'fade',
    ...closesItself,
  });
