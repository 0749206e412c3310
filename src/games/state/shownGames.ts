import type { Game } from '@/core/config/games';
import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';

/** The panel over the tabs: all games, or the one that was asked for. */
export const shownGames = createStore<{ game?: Game } | undefined>(undefined);
forgetAtLogout(() => shownGames.set(undefined));
