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

/** One entry a game id, beside the texts of the champion dialog. */
interface GameRankings {
  title?: string;
  description?: string;
  your_winning_score?: string;
  button_text?: string;
  [gameId: string]: unknown;
}
