import { balance, success } from '../replies';
import { get, type Id, none, params, post, raw, rows } from '../route';
import type { ReceiptReply } from './common';

type SharedPlace = { share_type: 'mate' | 'stream_room' };
/** The first reward is the one on offer; its amount is in pearls. */
const shareReward = raw<{ success?: boolean; rewards?: { amount: number }[] }>();

/** Rewards, prizes and campaigns. */
export const rewards = {
  fetchRewards: get('/api/me/rewards', none, rows<Reward>()),
  /** The reply has no balance when nothing was granted. */
  finishReward: post('/api/me/rewards/{id}/finish', none, balance),
  reward: post('/api/me/reward', params<{ type: string; text?: string }>(), balance),
  dailyReward: post(
    '/api/me/login_continually',
    none,
    raw<{
      /** Cans granted today. */
      reward_coin?: number;
      coin?: number;
    }>(),
    { once: true },
  ),
  redeemedCode: post(
    '/api/me/redeem_coupon',
    params<{ code: string }>(),
    raw<Pick<ReceiptReply, 'increasing_coin' | 'coin' | 'membership' | 'message'>>(),
  ),
  redeemXmasBadge: post('/api/me/redeem_xmas_badge', none, raw()),
  redeemCnyPrize: post('/api/me/redeem_cny_prize', params<{ prize: string }>(), raw()),
  redeemAndroidCompensation: post(
    '/api/me/redeem_android_compensation',
    none,
    raw<{ coin?: number; message?: string }>(),
  ),
  checkGameHint: post(
    '/api/me/game_promote_reward',
    none,
    raw<{ enabled?: boolean; coin?: number; reward?: number; [panel: string]: unknown }>(),
  ),
  freeCansToNewSubscriber: post(
    '/api/me/free_cans_to_new_subscriber',
    none,
    raw<{ success?: boolean; amount?: number }>(),
  ),

  checkShareLinkReward: post('/api/me/check_share_link_reward', params<SharedPlace>(), shareReward),
  fetchShareLinkReward: post('/api/me/share_link_reward', params<SharedPlace>(), shareReward),

  checkPromMatch: get('/api/me/prom_match', none, raw<{ mate_id?: number }>()),
  sendEnrollRequest: post('/api/me/enroll_prom', params<{ enroll_token: string }>(), raw()),
  /** Resolves with a staged partner, who has a name when a special match is due. */
  checkAwesomeMatch: get(
    '/api/me/check_awesome_match',
    params<{ sweet_child?: boolean; rich_man?: boolean }>(),
    raw<{ name?: string; [field: string]: unknown }>(),
  ),
  bindVardoPass: post('/api/me/bind_vardo_pass', params<VardoPass>(), success),
  insertIAPPopupRecord: post(
    '/api/me/insert_iap_popup_record',
    params<{ product_id: string; purchased: boolean }>(),
    raw(),
  ),

  fetchMissionList: post(
    '/api/mission/base/mission_list',
    none,
    raw<{ mission_status?: Mission[]; [missions: string]: unknown }>(),
  ),
  accomplishMission: post(
    '/api/mission/base/accomplish_mission',
    params<{ rule_condition: 'app_login' | 'stream_room_login' }>(),
    raw<{ is_success?: boolean }>(),
    { once: true },
  ),
  /** Each signature serves for one redemption. */
  fetchAdRedeemSign: post('/api/advertisement_redeem/get_sign', none, raw<{ sign: string }>()),
  adRedeem: post('/api/advertisement_redeem/redeem', params<{ sign: string }>(), success),
};

/** Something that is won by watching a video. */
export interface Reward {
  id: Id;
  amount: number;
  reward_type?: string;
  action_type?: string;
  desc?: string;
  hint?: string;
  cta?: string;
}

/** The subscriber of a partner telecom's membership pass. */
export interface VardoPass {
  sub_no: string;
  sub_type?: string;
  sac?: string;
}

/** Something that is rewarded each time, such as coming again the next day. */
export interface Mission {
  rule_condition: string;
  accomplish?: number;
  require_count?: number;
  is_finished?: boolean;
  rewards?: {
    day?: number;
    reward_title?: string;
    reward_sample_url?: string;
    reward_type?: string;
    reward_info?: { reward_name?: string; amount?: number; name?: string };
  }[];
}
