/*
 * Describes the calls for being seen and for answering other members' picks and winks. Most
 * replies are handed on as plain JSON with optional fields, so callers have to expect gaps at each
 * level. `fetchTopPicksMatches` differs: its rows go through the `User` mapper, and `shapeReply`
 * gives null instead of failing when `users` is no list.
 */
import type { MemberJson } from '@/models/MemberJson';
import { get, type Id, list, none, type Page, params, post, raw } from '../route';

/** Ways to be found: the spotlight, top picks, daily picks and winks. */
export const topPicks = {
  fetchSpotlightConfigInfo: get(
    '/api/me/spotlight_config_info',
    none,
    raw<{
      enabled?: boolean;
      /**
       * The end comes as text, while the length below is a number.
       */
      end_at?: string;
      is_enable_at_region?: boolean;
      minutes?: number;
    }>(),
  ),
  fetchSpotlightResult: get(
    '/api/me/spotlight_report',
    params<{ user_id?: Id }>(),
    raw<{
      /**
       * May be missing as a whole, and so may each count in it: test the report before reading a
       * number from it.
       */
      report?: {
        duration?: string;
        message_count?: number;
        call_count?: number;
        view_count?: number;
      };
    }>(),
  ),

  fetchTopPicks: get(
    '/api/professions/top_picks',
    none,
    raw<{ users?: MemberJson[]; meta?: { reload_time?: string } }>(),
  ),
  sendTopPickStart: post('/api/me/top_picks/start', none, raw()),
  sendTopPickLike: post('/api/me/top_picks/like', params<{ user_id: Id }>(), raw()),
  fetchWhoLikesMe: get(
    '/api/me/top_picks/like_me',
    params<Page>(),
    raw<{ users?: MemberJson[]; meta?: { total?: number } }>(),
  ),
  fetchTopPicksMatches: get('/api/me/top_picks/matches', params<Page>(), list('User', 'users')),

  dailyPick: get('/api/professions/daily_pick', none, raw<{ users?: MemberJson[] }>()),
  finishDailyPick: post(
    '/api/professions/finish_daily_pick',
    params<{ selected_id?: Id }>(),
    raw(),
  ),

  winkHellow: post('/api/professions/wink_hello', params<{ topic_id: Id }>(), raw()),
  replyWink: post(
    '/api/professions/reply_wink',
    params<{ topic_id: Id; answer_type?: string; answer?: string; voice_id?: Id }>(),
    raw(),
  ),
};
