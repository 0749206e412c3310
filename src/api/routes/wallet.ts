/*
 * Describes the calls that read, refill and spend what a member owns. Entries marked `once` are
 * handled differently in `send`: their last argument is reserved for a `Once` and is cut off
 * before the parameters are read. With a `Once` of kind 'paid', an empty reply to them counts as
 * unanswered, because it doesn't tell whether anything was spent. That place must therefore be
 * filled, even with undefined, or `exchangeLikes` would lose its `coin`.
 */
import { success } from '../replies';
import { get, type Json, keys, none, params, post, raw, shaped } from '../route';

/** The member's cans, hellos and tickets. */
export const wallet = {
  fetchUserCoin: get('/api/me/coin', none, raw<{ coin: number }>()),
  reloadDailyLimit: post(
    '/api/me/reload_daily_limit',
    none,
    raw<{
      coin?: number;
      /** The daily refill was granted. */
      reloaded?: boolean;
    }>(),
  ),
  reloadLikesCount: post('/api/me/reload_likes_count', none, raw<{ likes_count?: number }>()),
  /** Buys hellos for the given cans. */
  exchangeLikes: post(
    '/api/me/likes_exchange',
    params<{ coin: number }>(),
    raw<{ coin?: number; likes_count?: number }>(),
    { once: true },
  ),

  reloadMatchCount: post(
    '/api/me/reload_match_ticket',
    none,
    raw<{ match_ticket?: number; will_reload_at?: string }>(),
  ),
  redeemMatchTicket: post(
    '/api/me/redeem_match_ticket',
    none,
    raw<{ success?: boolean; match_ticket?: number }>(),
  ),
  reloadGenderAgeFilterTicket: post(
    '/api/me/reload_gender_ticket',
    none,
    raw<{ gender_ticket?: number }>(),
  ),
  addGenderAgeFilterTicket: post(
    '/api/me/add_gender_ticket',
    none,
    raw<{ first_gender_ticket_reward_flag?: boolean }>(),
  ),
  redeemGenderAgeFilterTicket: post('/api/me/redeem_gender_ticket', none, success, { once: true }),
  fetchMateSpeedBoostTicket: post(
    '/api/me/mate_speed_boost_ticket',
    none,
    raw<{ count?: number }>(),
  ),
  redeemMateSpeedBoostTicket: post(
    '/api/me/redeem_mate_speed_boost_ticket',
    none,
    raw<{ count?: number }>(),
    { once: true },
  ),

  /** The bundles on offer: their store products by platform, and what each product grants. */
  getStairBundleInfo: post(
    '/api/me/get_stair_bundle_info',
    keys((request: Json = { platform: 'iap', stair_bundle_only: true }) => request),
    shaped((reply: StairBundles | null) => reply || {}),
  ),
};

/**
 * Every field is optional because `getStairBundleInfo` turns a null reply into `{}`: readers need
 * no null check on the whole, but one on each field.
 */
export interface StairBundles {
  products?: { ios?: string[]; android?: string[] };
  /** By product id, in groups. */
  rewards?: Record<string, Record<string, { payload?: BundleReward[] }>>;
  cans?: Record<string, number>;
}

/**
 * One thing that a product grants. It is reached as `rewards[productId][group].payload[n]`, where
 * `payload` may be missing too.
 */
export interface BundleReward {
  give_type?: string;
  name?: string;
  url?: string;
}
