import type { Game } from '@/core/config/games';
import { shownGames } from './state/shownGames';

/** Opens the games over the tabs: all of them, or the one that somebody plays or is invited to. */
export const openGamePanel = (game?: Game) => shownGames.set({ game });
