import { useState } from 'react';
import { type Game, gameId } from '@/core/config/games';
import { mainTracker } from '@/core/mainScreen/mainTracker';
import { useEvent } from '@/core/useEvent';
import type { Navigator } from '@/platform/navigator/types';
import { GamePanel } from './GamePanel';

interface Request {
  game?: Game;
}

/** The games over the tabs: all of them, or the one that somebody plays or is invited to. */
export default function GameLayer({ navigator }: { navigator: Navigator }) {
  const [request, setRequest] = useState<Request>();
  useEvent('OpenGamePanel', setRequest);
  return (
    request && (
      // Somebody may be led to another game while the panel is open.
      <Panel
        key={request.game && gameId(request.game)}
        {...request}
        navigator={navigator}
        close={() => setRequest(undefined)}
      />
    )
  );
}

function Panel(props: Request & { navigator: Navigator; close: () => void }) {
  return <GamePanel {...props} report={mainTracker.buttonOnClick} />;
}
