import { isZHLanguage } from '../session/languages';
import { type Id, session } from '../session/state';

export interface GameConfig {
  /** Members who are shown as players among the star list. */
  show_fake_user?: { game_everywhere?: Id[] };
}

export interface Game {
  id?: Id;
  game_id?: Id;
  name?: string;
  icon?: string;
  /** It needs all the height that there is. */
  is_full_screen?: boolean;
  source_id?: Id;
  sourceId?: Id;
}

export const gameId = ({ game_id, id }: Game): Id | undefined => game_id ?? id;

const offered = (config?: { enabled?: boolean; available_games?: Game[] }) =>
  config?.enabled && Array.isArray(config.available_games) ? config.available_games : [];

export const getAvailableGames = () => [
  ...offered(session.user?.xgpsLiveGameConfig),
  ...offered(session.user?.liveGameConfig),
];

export const getLiveGamePanelAvailableGames = () => offered(session.user?.gameTabConfig);

/** Whether a list or screen carries an entry to the games. */
export function showGameEntry(place: string): boolean {
  const { enabled, insert_position } = session.user?.insertGameEntryConfig ?? {};
  return Boolean(isZHLanguage() && enabled && insert_position?.includes(place));
}

export const getFakeGameUsers = () => session.config?.show_fake_user?.game_everywhere ?? [];

export function setMonsterAttackSelectedMode(selected: string) {
  session.monsterAttackSelectedMode = selected;
}
