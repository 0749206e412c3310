/*
 * Gives members cans, pearls or memberships for videos, shared links, coupon codes, missions and
 * daily visits. What a member has had is remembered in the world under a name for each reward; a
 * name that is already taken gives nothing more. Where a video must have been watched, the payment
 * for it comes before the reward is marked. Balances are changed directly on the member, and most
 * answers carry the new balance.
 */
import type { rewards as family } from '@/api/routes/rewards';
import { entryOf } from '@/core/entryOf';
import { LONGEST_CHOICE } from '@/models/lengths';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { gameSettings } from '../records/games';
import { videoRewards, videoRewardsFor } from '../seed/videoRewards';
import type { Member } from '../world/Member';
import { accomplish, loginStreak, missionsFor } from '../world/missions';
import { products } from '../world/products';
import { Refusal } from '../world/Refusal';
import { unknownCode, unreadable } from '../world/refusals';
import { compensate, findPromDate, joinProm } from '../world/season';
import type { World } from '../world/World';
import { say, wordsFor } from '../world/words';
import { accepted } from './accepted';
import { wholeMembership } from './receipts';

/**
 * Cans for each code. Keys must be in capitals, because redeemedCode turns what was typed into
 * capitals.
 */
const coupons: Record<string, number> = { WELCOME: 100, ORLEM: 50 };
const SHARING_PEARLS = 5;
const AD_PEARLS = 5;
const GAME_CANS = 20;

/**
 * The name holds the day, so the same video can be rewarded again on the member's next day.
 */
const videoOfToday = ({ days }: World, me: Member, id: number) =>
  `video ${id} ${days.today(me).name}`;

/** Things to share, each for a reward of its own. */
const shared = ['mate', 'stream_room'];

/**
 * Only known types may become part of a reward's name. Otherwise each invented type would be a new
 * reward.
 */
function sharing({ text }: ApiRequest): string {
  if (!shared.includes(text('share_type'))) throw unreadable();
  return `share ${text('share_type')}`;
}

export const rewards: HandlersFor<typeof family> = {
  fetchRewards: ({ world, me }) =>
    videoRewardsFor(me).filter(({ id }) => !world.rewards.taken(me, videoOfToday(world, me, id))),
  // A repeated request means a lost answer: it gets the balance, and no more cans.
  finishReward: ({ world, me, id }) => {
    // The id comes from the request as text, the reward's own is compared as text.
    const reward = videoRewards.find((one) => String(one.id) === id);
    if (!reward)
      throw new Refusal({
        en: 'This reward is not offered any more.',
        zh: '這個獎勵已經結束了。',
        ko: '더 이상 받을 수 없는 보상이에요.',
      });
    const video = videoOfToday(world, me, reward.id);
    // The order matters: if pay throws because no video is left to pay with, the reward is not
    // marked as taken and can still be claimed later.
    if (!world.rewards.taken(me, video)) {
      world.videos.pay(me);
      world.rewards.take(me, video);
      if (reward.reward_type === 'cans') me.coin += reward.amount;
      else world.wallet.deliver(me, products.lite[0], `${video} ${me.id}`);
    }
    return { coin: me.coin };
  },
  reward: ({ world, me, text }) => {
    const type = text('type');
    if (type === 'sh' && !text('text').trim())
      throw new Refusal({
        en: 'Please tell us a little more.',
        zh: '請再多說一點。',
        ko: '조금만 더 자세히 적어 주세요.',
      });
    // Only the first ad reward uses up a watched video; a repeated request skips the payment.
    if (type === 'ad' && !world.rewards.taken(me, type)) world.videos.pay(me);
    world.rewards.grant(me, type);
    return { coin: me.coin };
  },
  dailyReward: ({ world, me }) => {
    const { coin } = loginStreak(world, me);
    // A second request on the same day adds 0 cans, since come answers true once. The streak is
    // read before come is called, so it is the one that the reward goes by.
    const reward_coin = world.streaks.come(me, 'cans') ? coin : 0;
    me.coin += reward_coin;
    return { reward_coin, coin: me.coin };
  },
  redeemedCode: ({ world, me, text }) => {
    const code = text('code').toUpperCase();
    const increasing_coin = entryOf(coupons, code);
    if (!increasing_coin) throw unknownCode();
    // take marks the reward and tells whether it was new, in one step, so no check is needed
    // beforehand.
    if (!world.rewards.take(me, `coupon ${code}`))
      throw new Refusal(
        {
          en: 'You have used this code.',
          zh: '你已經用過這組代碼了。',
          ko: '이미 사용한 코드예요.',
        },
        // Another try would not help.
        2009,
      );
    me.coin += increasing_coin;
    return {
      increasing_coin,
      coin: me.coin,
      membership: wholeMembership(me),
      message: wordsFor(
        me,
        say(
          `You got ${increasing_coin} cans.`,
          `獲得 ${increasing_coin} 個罐頭。`,
          `${increasing_coin}캔을 받았어요.`,
        ),
      ),
    };
  },
  redeemXmasBadge: accepted,
  redeemCnyPrize: ({ world, me, text }) => {
    // A prize of another name, or one already taken, is passed over without an error.
    if (text('prize') === 'coin50' && world.rewards.take(me, 'newyear')) me.coin += 50;
  },
  redeemAndroidCompensation: ({ me }) => compensate(me),
  // Members with a tab for games get cans to try them.
  checkGameHint: ({ world, me }) => {
    // The tab is checked first. Without it take is not reached, so the cans still wait for a
    // member who gets the tab later.
    const enabled = me.tabs.includes('game') && world.rewards.take(me, 'games');
    if (enabled) me.coin += GAME_CANS;
    return {
      ...gameSettings(world, me).game_bubble_config,
      enabled,
      coin: me.coin,
      reward: GAME_CANS,
    };
  },
  freeCansToNewSubscriber: ({ world, me }) => {
    // As with the games, a member without a product does not use up this reward.
    const success = Boolean(me.membership.product_id) && world.rewards.take(me, 'subscriber');
    if (success) me.coin += 50;
    return { success, amount: success ? 50 : 0 };
  },

  checkShareLinkReward: (request) => {
    // Asks with taken, which marks nothing; fetchShareLinkReward uses take with the same name and
    // pays out.
    const success = !request.world.rewards.taken(request.me, sharing(request));
    return { success, rewards: success ? [{ amount: SHARING_PEARLS }] : [] };
  },
  fetchShareLinkReward: (request) => {
    const success = request.world.rewards.take(request.me, sharing(request));
    if (success) request.me.pearl += SHARING_PEARLS;
    return { success, rewards: success ? [{ amount: SHARING_PEARLS }] : [] };
  },

  checkPromMatch: ({ world, me }) => findPromDate(world, me),
  sendEnrollRequest: ({ me, text }) => joinProm(me, text('enroll_token')),
  checkAwesomeMatch: accepted,
  // Only the partner can confirm a pass, and there is none here.
  bindVardoPass: () => ({ success: false }),
  // The id is cut off from above by the length that choices may have; the answer is kept for
  // purchases and refusals alike.
  insertIAPPopupRecord: ({ world, me, text, flag }) =>
    world.answeredOffers.add({
      member: me,
      product_id: text('product_id', LONGEST_CHOICE),
      purchased: flag('purchased'),
    }),

  fetchMissionList: ({ world, me }) => ({ mission_status: missionsFor(world, me) }),
  accomplishMission: ({ world, me, text }) => ({
    is_success: accomplish(world, me, text('rule_condition')),
  }),
  fetchAdRedeemSign: ({ world, me }) => ({ sign: world.signs.issue(me) }),
  adRedeem: ({ world, me, text }) => {
    // A sign must be one issued to this member. It is used up after pay, so a claim without a
    // watched video does not cost the sign.
    if (!world.signs.has(me, text('sign'))) return { success: false };
    world.videos.pay(me);
    world.signs.use(me, text('sign'));
    me.pearl += AD_PEARLS;
    return { success: true };
  },
};
