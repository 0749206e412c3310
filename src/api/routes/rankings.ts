/*
 * Fetches the rankings of members, clans and games. Most member rankings become User models read
 * from users, and clans are read from groups, but a streamer's supporters stay plain RankedMember
 * records. Game results come back under their game ids, mixed with the texts of the champion
 * dialog.
 */
import type { Picture } from '@/models/Picture';
import type { RankedMember } from '../replies';
import { get, type Id, list, none, type Page, params, post, raw } from '../route';

interface Period extends Page {
  duration?: string;
  sort_by_catnip?: boolean;
}

export const rankings = {
  fetchProfessionsRanking: get('/api/professions/ranking', params<Period>(), list('User', 'users')),
  fetchNormalRanking: get(
    '/api/professions/normal_ranking',
    params<Period>(),
    list('User', 'users'),
  ),
  fetchgGlobalDonatorsRanking: get(
    '/api/professions/global_donators_ranking',
    params<Period>(),
    list('User', 'users'),
  ),
  /** A streamer's supporters, the most generous first. */
  fetchDonatorsRanking: get(
    '/api/professions/{id}/donators_ranking',
    none,
    raw<{ users?: RankedMember[] }>(),
  ),
  fetchClanRanking: get('/api/professions/group_ranking', params<Period>(), list('Clan', 'groups')),
  fetchCPRanking: get(
    '/api/professions/cp_ranking',
    params<{ is_previous?: boolean }>(),
    list('User', 'users'),
  ),
  getPkInfo: post(
    '/api/professions/pk_ranking_check',
    params<{ user_id: Id; is_allowlist_user?: boolean }>(),
    raw<{
      /**
       * Start and end are strings, so they need parsing before they can be compared with the
       * clock.
       */
      ranking_data?: { start_at?: string; end_at?: string; name_id?: string };
      peep_roomname?: string;
      peep_room_history_id?: number;
    }>(),
  ),
  fetchGameRanking: post(
    '/api/game_data/rank_overview',
    params<{ game_ids: readonly Id[] }>(),
    raw<GameRankings>(),
  ),
};

/**
 * Because of that word, a present first_place does not prove that there is a winner, and a plain
 * truthiness test on the id passes for "None" too.
 */
interface Winner {
  /** "None" when nobody has won. */
  user_id?: number | string;
  name?: string;
  gender?: boolean;
  score?: number;
  clear_picture?: Picture;
}

/** How a game stands today. */
export interface DayResult {
  first_place?: Winner;
  current_user?: { score?: number };
}

/** What the champion dialog says. */
export interface ChampionTexts {
  title?: string;
  description?: string;
  your_winning_score?: string;
  button_text?: string;
}

/** A `DayResult` for each game id, beside the texts. */
export interface GameRankings extends ChampionTexts {
  /**
   * Typed unknown because an index signature must also fit the named texts: DayResult here would
   * clash with title being a string. A lookup such as rankings['7'] therefore has to be narrowed
   * to DayResult, and may be undefined.
   */
  [gameId: string]: unknown;
}
