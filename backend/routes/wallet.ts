/*
 * Keeps what a member can spend: cans, hellos, match tickets, filter tickets and speed boosts. The
 * balances are fields of the member, which the handlers change in place and then report. What may
 * be given only once, by day, by talk or ever, goes through world.rewards.take, whose answer
 * decides whether the balance grows. Missing tickets are answered with success false, while too
 * few cans for a hello or no boosts left throw a Refusal.
 */
import type { wallet as family } from '@/api/routes/wallet';
import { MINUTE } from '@/core/time/units';
import type { HandlersFor } from '../http/ApiRequest';
import { paywallWords } from '../seed/paywallWords';
import type { Member } from '../world/Member';
import { helloProducts, products } from '../world/products';
import { Refusal } from '../world/Refusal';
import type { World } from '../world/World';
import { refillWaves } from '../world/waves';

const DAILY_TICKETS = 10;
const LONG_TALK_MS = 3 * MINUTE;

/** The hellos for so many cans, at the rate of the largest pack that they pay for. */
function hellosFor(cans: number): number {
  // This relies on helloProducts standing in rising order of cans, as the last affordable pack is
  // taken for the largest. Below the smallest pack, the first one's rate counts.
  const pack = helloProducts.findLast((one) => one.cans <= cans) ?? helloProducts[0];
  // Parts of a hello are dropped: if a pack gave 10 for 100 cans, 95 cans would give 9.
  return pack ? Math.floor((cans * pack.amount) / pack.cans) : 0;
}

/** Brings the day's free matches, and answers whether they had not come yet. */
function refillTickets(world: World, me: Member): boolean {
  const isNew = world.rewards.take(me, `tickets ${world.days.today(me).name}`);
  // Tickets are filled up and not added: 3 become 10, while 14 stay 14.
  if (isNew) me.match_ticket = Math.max(me.match_ticket, DAILY_TICKETS);
  return isNew;
}

export const wallet: HandlersFor<typeof family> = {
  fetchUserCoin: ({ me }) => ({ coin: me.coin }),
  reloadDailyLimit: ({ world, me }) => ({ coin: me.coin, reloaded: refillTickets(world, me) }),
  reloadLikesCount: ({ world, me }) => {
    refillWaves(world, me);
    return { likes_count: me.likes_count };
  },
  exchangeLikes: ({ world, me, number }) => {
    // The hellos are worked out before paying, so a refusal for too few costs no cans.
    const hellos = hellosFor(number('coin'));
    if (hellos < 1)
      throw new Refusal({
        en: 'These are too few cans for a wave.',
        zh: '這些罐頭還不夠換一次打招呼。',
        ko: '인사로 바꾸기에는 캔이 부족해요.',
      });
    const coin = world.wallet.pay(me, number('coin'));
    me.likes_count += hellos;
    return { coin, likes_count: me.likes_count };
  },

  reloadMatchCount: ({ world, me }) => {
    // The refill comes first, so the day's first answer already counts the new tickets.
    refillTickets(world, me);
    return { match_ticket: me.match_ticket, will_reload_at: world.days.tomorrow(me) };
  },
  redeemMatchTicket: ({ me }) => {
    const success = me.match_ticket > 0;
    if (success) me.match_ticket -= 1;
    return { success, match_ticket: me.match_ticket };
  },
  reloadGenderAgeFilterTicket: ({ me }) => ({ gender_ticket: me.gender_ticket }),
  // A long talk with a match earns one.
  addGenderAgeFilterTicket: ({ world, me }) => {
    const talk = world.mates.all.findLast(({ members }) => members.includes(me));
    // Time runs from the talk's start to now, and exactly three minutes are enough.
    const isLong = talk && world.clock.now() - talk.at >= LONG_TALK_MS;
    // The talk's id in the key limits each talk to one ticket, however often the app asks.
    const isEarned = isLong && world.rewards.take(me, `filter-ticket ${talk.id}`);
    if (isEarned) me.gender_ticket += 1;
    // This key has no id, so it is taken once per member, and only when a ticket was really
    // earned.
    const isFirst = isEarned && world.rewards.take(me, 'first filter ticket');
    return { first_gender_ticket_reward_flag: Boolean(isFirst) };
  },
  redeemGenderAgeFilterTicket: ({ me }) => {
    const success = me.gender_ticket > 0;
    if (success) me.gender_ticket -= 1;
    return { success };
  },
  // A boost that is spent but still marked counts as held: 1 left and one marked give 2.
  fetchMateSpeedBoostTicket: ({ me }) => ({
    count: me.speed_boosts + Number(me.has_spent_boost ?? false),
  }),
  redeemMateSpeedBoostTicket: ({ me }) => {
    // A partner may have come before the last one began.
    if (me.has_spent_boost) return { count: me.speed_boosts };
    if (me.speed_boosts <= 0)
      throw new Refusal({
        en: 'You have no boosts left.',
        zh: '加速次數用完了。',
        ko: '남은 부스트가 없어요.',
      });
    // From 2 boosts this answers 1, and until the mark is gone another call takes nothing more.
    me.speed_boosts -= 1;
    me.has_spent_boost = true;
    return { count: me.speed_boosts };
  },

  getStairBundleInfo: ({ world, me }) => {
    const bought = [...world.wallet.purchases.values()].filter(({ member }) => member === me);
    // Bundles are offered in their listed order, the first one not yet bought; after the last, the
    // answer is empty.
    const bundle = products.bundles.find((one) => !bought.some(({ product }) => product === one));
    if (!bundle) return {};
    const { id, cans, gifts = {}, badges = [] } = bundle;
    const gift = (give_type: 'give' | 'random_give', name: string, emoji: string) => ({
      give_type,
      name,
      url: world.files.address(`/pictures/emoji/${emoji}.webp`),
    });
    const words = paywallWords(me).bundle;
    const payload = [
      gift('give', words.boosts.replace('{0}', String(gifts.speed_boosts)), 'high-voltage'),
      gift(
        'give',
        words.filters.replace('{0}', String(gifts.gender_ticket)),
        'magnifying-glass-tilted-left',
      ),
      ...badges.map((emoji) => gift('random_give', words.badges, emoji)),
    ];
    return {
      products: { ios: [id], android: [id] },
      rewards: { [id]: { gifts: { payload } } },
      cans: { [id]: cans },
    };
  },
};
