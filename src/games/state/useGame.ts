import { useEffect, useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { type Game, gameId } from '@/core/config/games';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';

interface Running {
  readonly game: Game;
  /** Its page, once the service has opened it. */
  readonly url?: string;
}

async function openGame(game: Game, roomHistoryId?: Id): Promise<string> {
  const { url } = await ApiClient.sharedInstance().fetchGameUrl({
    game_id: gameId(game) ?? '',
    source_id: game.source_id ?? game.sourceId ?? 0,
    ...(roomHistoryId !== undefined && { room_history_id: roomHistoryId }),
  });
  if (!url) throw new ServerError({ message: Strings.tryAgainLater });
  return url;
}

/** The game that is being played, if any. `onFail` runs when one does not start, after the member was told so. */
export function useGame(roomHistoryId?: Id, onFail?: () => void) {
  const [running, setRunning] = useState<Running>();
  // Meanwhile the member may have gone back to the other games, or have closed everything.
  const wanted = useRef<Game>(undefined);
  function leave() {
    wanted.current = undefined;
    setRunning(undefined);
  }
  useEffect(
    () => () => {
      wanted.current = undefined;
    },
    [],
  );

  async function start(game: Game): Promise<void> {
    wanted.current = game;
    setRunning({ game });
    try {
      const url = await openGame(game, roomHistoryId);
      if (wanted.current === game) setRunning({ game, url });
    } catch (error) {
      if (wanted.current !== game) return;
      leave();
      Alerts.failure(error);
      onFail?.();
    }
  }
  return { running, start, leave };
}
