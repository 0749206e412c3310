import { gameId } from '@/core/config/games';
import { mainTracker } from '@/core/mainScreen/mainTracker';
import type { Navigator } from '@/platform/navigator/types';
import { GamePanel } from './GamePanel';
import { shownGames } from './state/shownGames';

/** The games over the tabs: all of them, or the one that somebody plays or is invited to. */
export default function GameLayer({ navigator }: { navigator: Navigator }) {
  const shown = shownGames.use();
  return (
    shown && (
      // The member may be led to another game while the panel is open.
      <GamePanel
        key={shown.game && gameId(shown.game)}
        {...shown}
        navigator={navigator}
        report={mainTracker.buttonOnClick}
        close={() => shownGames.set(undefined)}
      />
    )
  );
}
