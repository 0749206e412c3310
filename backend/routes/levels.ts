/*
 * Answers requests about a member's levels, badges, top-ups and the settings tied to them. Many
 * reads go straight to record builders, while the top-up history is put together here from the
 * wallet's purchases, labelled by month on the member's own clock. The switches and prices are
 * written directly onto `me`. Refusals are thrown before a field changes, so a refused request
 * leaves the member as before.
 */
import type { levels as family } from '@/api/routes/levels';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { gLevelInfo, vipInfo } from '../records/levels';
import { ownRecord } from '../records/member';
import { streamBadge } from '../records/streamBadge';
import { honorsOf } from '../seed/honors';
import { mayDraw } from '../world/clanDraw';
import { likedThisMonth } from '../world/levels';
import type { Member } from '../world/Member';
import { hostPrices } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { notYours } from '../world/refusals';
import { streamerInfo } from '../world/streamerLevel';
import type { World } from '../world/World';
import { wallClock } from '../world/zones';
import { ownGifts } from './gifts';

/** Refuses what the member's VIP level does not grant. */
function mustGrant({ world, me }: ApiRequest, privilege: 'hide_v_level' | 'silent_join'): void {
  // A level equal to the required one is enough. The requirement is read from the member's own
  // record, separately for each privilege.
  if (me.vip_badge_level < ownRecord(world, me).v_level_privilege[privilege])
    throw new Refusal({
      en: 'Your VIP level does not grant this yet.',
      zh: '你的 VIP 等級還沒有這項特權。',
      ko: '지금 VIP 레벨에는 없는 혜택이에요.',
    });
}

/** The month that lies so many months back from a moment, as it is shown, by the clocks where the member lives. */
function monthText({ days }: World, me: Member, at: number, back = 0): string {
  // The shifted date is read through UTC methods alone, so the server's own time zone has no say
  // in the month.
  const date = new Date(wallClock(at, days.zoneOf(me)));
  // The day is set to 1 in the same call: one month back from 31 March would otherwise be 31
  // February, which rolls over into March again. A negative month is fine, as January minus one
  // becomes December of the year before.
  date.setUTCMonth(date.getUTCMonth() - back, 1);
  // The first seven characters of `2024-03-01T…` are `2024-03`, shown as `2024/03`.
  return date.toISOString().slice(0, 7).replace('-', '/');
}

export const levels: HandlersFor<typeof family> = {
  fetchVIPInfo: ({ world, me }) => vipInfo(world, me),
  fetchVIPInfoV2: ({ world, me }) => ({ meta: vipInfo(world, me) }),
  fetchGLevelInfo: ({ world, me }) => gLevelInfo(world, me),
  fetchStreamerLevel: ({ world, me }) => streamerInfo(world, me),
  fetchContinueStreamBadge: ({ world, me }) => ({
    continuous_stream_badge_info: streamBadge(world, me),
  }),
  fetchHonorBadges: ({ world, me, member }) => {
    const badges_info = honorsOf(world, member('user_id'), me);
    return { count: badges_info.length, badges_info };
  },
  // Pages count months, each with up to two records.
  fetchToppedUpRecords: ({ world, me, page }) => {
    const now = world.clock.now();
    // Comparing the labels makes the month begin at midnight where the member lives.
    const bought = [...world.wallet.purchases.values()].filter(
      ({ member, at }) => member === me && monthText(world, me, at) === monthText(world, me, now),
    );
    // Products without cans count as zero.
    const topup = bought.reduce((sum, { product }) => sum + (product.cans ?? 0), 0);
    // The position in this list is the number of months back: 0 is the current month, and the
    // first of `earlier_topups` is 1. A month with neither amount gives an empty row that still
    // takes a place on its page, which is why the rows are flattened only after paging.
    const months = [{ topup, extra: 0 }, ...(me.earlier_topups ?? [])].map((cans, back) =>
      (['topup', 'extra'] as const)
        .filter((type) => cans[type] > 0)
        .map((type) => ({
          month: monthText(world, me, now, back),
          type,
          topup_type: type,
          topped_up_coins: cans[type],
        })),
    );
    // Taken from this month's purchases alone, in the order they were added, and undefined if
    // there are none.
    const last = bought.at(-1);
    return {
      records: page(months).flat(),
      stream_room_likes_count: likedThisMonth(world, me),
      current_month_record: { topped_up_coins: topup, extra_bonus: 0 },
      last_created_at: last && world.clock.text(last.at),
    };
  },
  toggleHideJoinMessage: (request) => {
    mustGrant(request, 'silent_join');
    const { me } = request;
    // The field is flipped and not set, so two calls cancel out. The answer tells the phone which
    // state now holds.
    me.hide_join_message = !me.hide_join_message;
    return { toggle: me.hide_join_message };
  },
  toggleHideBadge: (request) => {
    mustGrant(request, 'hide_v_level');
    const { me } = request;
    me.hide_badge = !me.hide_badge;
    return { toggle: me.hide_badge };
  },

  changeAngelPrice: ({ me, number }) => {
    if (!me.is_angel) throw notYours();
    const price = number('price');
    const video = number('video_price');
    const { angel_price_range, angel_video_price_range } = hostPrices;
    // A video price of zero means no change: it skips the range check here, and the `||` below
    // keeps the former price.
    if (!angel_price_range.includes(price) || (video && !angel_video_price_range.includes(video)))
      throw new Refusal({
        en: 'Please choose one of the prices.',
        zh: '請選擇其中一個價格。',
        ko: '가격 중에서 하나를 골라 주세요.',
      });
    me.angel_price_per_min = price;
    me.angel_video_price_per_min = video || me.angel_video_price_per_min;
    const { angel_price_per_min, angel_video_price_per_min } = me;
    return { angel_price_per_min, angel_video_price_per_min };
  },
  toggleVideoCall: ({ me, flag }) => {
    // Only switching on needs `is_video_angel`; switching off is open to everybody.
    if (flag('toggle') && !me.is_video_angel)
      throw new Refusal({
        en: 'You cannot take video calls yet.',
        zh: '你還不能接視訊通話。',
        ko: '아직 영상통화를 받을 수 없어요.',
      });
    me.allow_video_call = flag('toggle');
    return { success: true };
  },
  unlockStreaming: ({ me }) => {
    me.is_streamer = true;
    return { success: true };
  },

  ...ownGifts,
  clanGechaUnreadStatus: ({ world, me }) => ({ gacha_draw_status: mayDraw(world, me) }),
};
