import type { wallet as family } from '@/api/routes/wallet';
import type { HandlersFor } from '../http/ApiRequest';
import { bundleProduct, productWithId } from '../world/products';
import { Refusal } from '../world/Refusal';

const DAILY_TICKETS = 10;
const DAILY_HELLOS = 10;
/** One hello costs so many cans. */
const HELLO_PRICE = 5;

export const wallet: HandlersFor<typeof family> = {
  fetchUserCoin: ({ me }) => ({ coin: me.coin }),
  reloadDailyLimit: ({ world, me }) => ({
    coin: me.coin,
    reloaded: world.rewards.take(me, `matches ${world.today()}`),
  }),
  reloadLikesCount: ({ world, me }) => {
    if (world.rewards.take(me, `hellos ${world.today()}`)) {
      me.likes_count = Math.max(me.likes_count, DAILY_HELLOS);
    }
    return { likes_count: me.likes_count };
  },
  exchangeLikes: ({ world, me, number }) => {
    const coin = world.wallet.pay(me, number('coin'));
    me.likes_count += Math.floor(number('coin') / HELLO_PRICE);
    return { coin, likes_count: me.likes_count };
  },

  reloadMatchCount: ({ world, me }) => {
    if (world.rewards.take(me, `tickets ${world.today()}`)) {
      me.match_ticket = Math.max(me.match_ticket, DAILY_TICKETS);
    }
    return { match_ticket: me.match_ticket, will_reload_at: world.midnight() };
  },
  redeemMatchTicket: ({ me }) => {
    const success = me.match_ticket > 0;
    if (success) me.match_ticket -= 1;
    return { success, match_ticket: me.match_ticket };
  },
  reloadGenderAgeFilterTicket: ({ me }) => ({ gender_ticket: me.gender_ticket }),
  addGenderAgeFilterTicket: ({ world, me }) => {
    const first = world.rewards.take(me, 'first filter ticket');
    if (first) me.gender_ticket += 1;
    return { first_gender_ticket_reward_flag: first };
  },
  redeemGenderAgeFilterTicket: ({ me }) => {
    const success = me.gender_ticket > 0;
    if (success) me.gender_ticket -= 1;
    return { success };
  },
  fetchMateSpeedBoostTicket: ({ me }) => ({ count: me.speed_boosts }),
  redeemMateSpeedBoostTicket: ({ me }) => {
    if (me.speed_boosts <= 0) throw new Refusal('You have no boosts left.');
    me.speed_boosts -= 1;
    me.has_spent_boost = true;
  },

  getStairBundleInfo: ({ world }) => ({
    products: { ios: [bundleProduct], android: [bundleProduct] },
    rewards: {
      [bundleProduct]: {
        cans: {
          payload: [
            {
              give_type: 'coin',
              name: 'Cans',
              url: world.files.address('/pictures/emoji/canned-food.png'),
            },
          ],
        },
      },
    },
    cans: { [bundleProduct]: productWithId(bundleProduct)?.cans },
  }),
};
