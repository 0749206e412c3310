/*
 * Keeps today's rankings by game id and merges each reply into them. They are asked for at mount,
 * on load() and whenever the details are shown. A failed request counts as an empty reply, so the
 * earlier standings stay.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { DayResult, GameRankings } from '@/api/routes/rankings';
import { type Game, gameId } from '@/core/config/games';
import type { Id } from '@/core/session/state';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';

export interface Champions {
  /** How a game stands today, once that is known. */
  of: (game: Game) => DayResult | undefined;
  /** Asks anew: somebody may have played better. */
  load: () => void;
  /** Shows the details. */
  show: (game: Game) => void;
}

/** Who leads today in each game. Games are played without it, too. */
export function useChampions(games: readonly Game[], navigator: Navigator): Champions {
  const [rankings, setRankings] = useState<GameRankings>({});
  const add = async (game_ids: Id[]) => {
    const reply = await ApiClient.sharedInstance()
      .fetchGameRanking({ game_ids })
      .catch(() => ({}));
    // Merging into the latest state keeps the games of another request that was answered
    // meanwhile.
    setRankings((before) => ({ ...before, ...reply }));
  };
  function load() {
    // flatMap drops games without an id: 3, undefined, 5 becomes [3, 5].
    const ids = games.flatMap((game) => gameId(game) ?? []);
    if (ids.length > 0) void add(ids);
  }
  const begin = useEffectEvent(load);
  useEffect(() => begin(), []);

  const of = (game: Game) => rankings[String(gameId(game))] as DayResult | undefined;
  return {
    of,
    load,
    async show(game) {
      void add([gameId(game) ?? '']);
      // The dialog gets what this render already holds; the reply to the request above reaches
      // later renders.
      const { title, description, your_winning_score, button_text } = rankings;
      const texts = { title, description, your_winning_score, button_text };
      (await catalog()).GameChampionDialog(navigator, { ...texts, today: of(game) }, 'today');
    },
  };
}
