/*
 * Fetches single profiles and the many lists of members, most of them as User models. The lists
 * differ in where the server puts the members: under users, under data or in the default place, so
 * each entry must name the right key. fetchProfession returns a pair of the members and the list's
 * meta, with an empty array when data is missing. fetchPromoteUserList marks each mapped user with
 * isPromoted, which lets callers tell them apart once lists are merged.
 */
import type { MemberJson } from '@/models/MemberJson';
import type { User } from '@/models/User';
import {
  get,
  type Id,
  type Json,
  list,
  none,
  one,
  optional,
  orElse,
  type Page,
  params,
  post,
  raw,
  rows,
  shaped,
} from '../route';

/** Where the member is, for lists that sort by distance. */
interface Position {
  /**
   * Latitude and longitude are optional one by one, so the compiler accepts half a position; only
   * the two together name a place.
   */
  lat?: number;
  lon?: number;
}

/**
 * One object carries paging, place and the switches of the host lists. The cheap and video angel
 * lists wrap it in optional, so their callers may leave it out altogether, while the other lists
 * take it through params. fetchProfession also accepts further free-form fields beside it.
 */
interface HostFilter extends Page, Position {
  target_label?: string;
  use_favor_languages?: boolean;
  use_party_filter?: boolean;
  is_most_popular_tab?: boolean;
}

/**
 * Shared by the lists whose reply holds the members under users. A reply that holds them under
 * data needs a reader of its own, as fetchRecommendList has.
 */
const members = list('User', 'users');
/**
 * Falls back to undefined and not to an empty array, so callers can tell a ranking that gave no
 * list from one with nobody in it. They must check before using length or map.
 */
const membersOrNothing = orElse(members, undefined);

/** Profiles and the lists in which members find each other. The server calls a public profile a profession. */
export const profiles = {
  /** The page of members, and what the server says about the list. */
  fetchProfession: get(
    '/api/v2/professions/index_paging',
    params<HostFilter & Json>(),
    shaped((reply: { data?: Json[]; meta?: Json }, map): [User[], Json | undefined] => [
      map('User', reply.data ?? []),
      reply.meta,
    ]),
  ),
  fetchProfessionUser: get(
    '/api/professions/{id}',
    optional<Position & { view_from?: string }>(),
    one('User'),
  ),
  fetchProfessionUserByShareId: get(
    '/api/professions/{share_id}/show_by_share_id',
    none,
    one('User'),
  ),
  fetchSearchUser: post(
    '/api/professions/search_user',
    params<Page & { keyword: string }>(),
    members,
  ),

  fetchProfessionAngel: get('/api/professions/angels', params<HostFilter>(), members),
  fetchAngelTargetOnline: get(
    '/api/professions/angels_target_online',
    params<HostFilter>(),
    members,
  ),
  fetchCheapAngels: get('/api/professions/cheap_angels', optional<HostFilter>(), members),
  fetchVideoAngels: get('/api/professions/video_angels', optional<HostFilter>(), members),
  fetchRecommendList: get(
    '/api/professions/recommended_users',
    params<HostFilter>(),
    list('User', 'data'),
  ),
  fetchWhoViewsUList: get(
    '/api/professions/who_views_you',
    params<HostFilter>(),
    list('User', 'data'),
  ),
  fetchPromoteUserList: get(
    '/api/professions/promote_users',
    optional<{ category?: 'prompt' | 'more' }>(),
    orElse(
      shaped((reply: { data?: Json[] }, map) =>
        map('User', reply.data ?? []).map((user) => Object.assign(user, { isPromoted: true })),
      ),
      [],
    ),
  ),
  fetchRecommendedForummers: get(
    '/api/professions/recommended_forummers',
    none,
    raw<{ users?: MemberJson[] }>(),
  ),

  fetchProfessionStreamers: get(
    '/api/professions/streamers',
    params<Page & { category?: Id; use_favor_languages?: boolean; demo_mode?: boolean }>(),
    members,
  ),
  fetchfollowingStreamers: get('/api/professions/following_streamers', params<Page>(), members),
  fetchRecommendedSreamers: get(
    '/api/professions/recommended_streamers',
    optional<{ use_favor_languages?: boolean }>(),
    rows<{
      /**
       * Plain JSON and not a User model, unlike the neighbouring lists, so code written for User
       * cannot take it as it is.
       */
      recommended_streamer: MemberJson & { is_streaming?: boolean };
      recommended_by?: MemberJson;
    }>(),
  ),
  fetchRecommendStreamersList: get(
    '/api/professions/recommended_streamers_popup',
    optional<Page & { mode?: string }>(),
    members,
  ),
  fetchProfessionHotStreamers: get(
    '/api/professions/hot_streamer_ranking',
    params<Page & Json>(),
    membersOrNothing,
  ),
  fetchProfessionGlobalStreamers: get(
    '/api/professions/global_streamer_ranking',
    params<Page & Json>(),
    membersOrNothing,
  ),
  fetchProfessionPinStreamers: get('/api/professions/pin_streamers', none, membersOrNothing),
  fetchVoiceRooms: get(
    '/api/professions/tab_of_voice_streamer_room_contractor_first',
    params<Page & { plan_id?: number; use_favor_languages?: boolean }>(),
    members,
  ),
  /** Who listens to a live room. */
  fetchJoinedUsers: get(
    '/api/professions/online_lists',
    params<Page & { room_history_id: Id }>(),
    list('User'),
  ),
};
