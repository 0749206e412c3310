/*
 * Answers a member's requests about earnings: monthly summaries and details of streams, calls and
 * catnips, payouts as cash or cans, and call coupons. The reports gather the member's work once,
 * then let the function that figuresOf holds for the kind turn it into the figures of a month,
 * while the handlers shape the single entries. Payouts and coupons are read from the world, and
 * two handlers change it by withdrawing cash or exchanging for cans. Payout times follow the
 * host's own clock, those of streams, calls and coupons the text of the world's clock.
 */
import type { earnings as family } from '@/api/routes/earnings';
import { DAY } from '@/core/time/units';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import {
  byDay,
  durationText,
  figuresOf,
  inMonth,
  minutesOf,
  monthOf,
  type Work,
  withBonus,
  workOf,
} from '../records/work';
import type { Member } from '../world/Member';
import { LEAST_CATNIPS } from '../world/Payouts';
import { workMonth } from '../world/workDays';
import { wallClock, zoneOf } from '../world/zones';

type Kind = keyof typeof figuresOf;

/** This month, and all in which something happened; the newest comes first. */
function summary(kind: Kind, { world, me }: ApiRequest) {
  const work = workOf(world, me);
  const { streams, calls, earnings } = work;
  // Earnings count for the call months too, so a month with earnings but no call still gets a
  // record.
  const happened = { stream: streams, call: [...calls, ...earnings], catnip: earnings }[kind];
  // Each month stays once, however much happened in it. The order below is that of plain text, so
  // the newest comes first only if monthOf gives texts that sort by time.
  const months = new Set(happened.map(monthOf));
  return {
    current_month_record: [figuresOf[kind](work, workMonth(world.clock.now(), me))],
    records: [...months]
      .sort()
      .reverse()
      .map((month) => ({ month, ...figuresOf[kind](work, month) })),
  };
}

/**
 * The figures and the entries are taken for the same month of the same work; happened picks the
 * list, and entries turns what is left of it into rows.
 */
function detail<T extends { at: number; day: string }>(
  kind: Kind,
  { world, me, text }: ApiRequest,
  happened: (work: Work) => T[],
  entries: (items: T[]) => object[],
) {
  const month = text('specific_month');
  const work = workOf(world, me);
  return {
    summary_record: [figuresOf[kind](work, month)],
    records: entries(inMonth(happened(work), month)),
  };
}

/** Where hosts read a time as a text, it is that of their own clocks: "2027-01-02 21:05". */
const timeText = (at: number, host: Member): string =>
  new Date(wallClock(at, zoneOf(host))).toISOString().slice(0, 16).replace('T', ' ');

/** Money is paid out on three days of a month, or on the Monday after. */
function payDay(at: number, host: Member): string {
  // The host's wall clock is stored as if it were UTC, so only the UTC getters and setters below
  // give the host's day.
  const date = new Date(wallClock(at, zoneOf(host)));
  const day = date.getUTCDate();
  // Day 5 is set together with the month, as 31 January would otherwise overflow past February.
  // December rolls into the next year: 24 December 2090 gives 5 January 2091.
  if (day > 20) date.setUTCMonth(date.getUTCMonth() + 1, 5);
  else date.setUTCDate(day > 10 ? 25 : 15);
  // Saturday takes two steps and Sunday one. From the 25th this reaches the 27th at most, so the
  // month never changes here.
  while ([0, 6].includes(date.getUTCDay())) date.setUTCDate(date.getUTCDate() + 1);
  return date.toISOString().slice(0, 10);
}

/**
 * A fixed span, whatever the length of the months. It limits only the listed histories, not the
 * pending amount or the balance.
 */
const TWO_MONTHS = 61 * DAY;

export const earnings: HandlersFor<typeof family> = {
  fetchAngelReportsSummary: ({ world, me }) => [{ catnips: world.book.catnipOf(me) }],
  fetchStreamerReportsSummary: (request) =>
    summary('catnip', request).records.map((record) => ({
      month: record.month,
      catnips: 'total_catnips' in record ? record.total_catnips : 0,
    })),

  fetchReportsStreamSummary: (request) => summary('stream', request),
  fetchReportsStreamDetail: (request) =>
    detail(
      'stream',
      request,
      ({ streams }) => streams,
      (streams) =>
        streams.map((stream) => ({
          start_time: request.world.clock.text(stream.at),
          end_time: request.world.clock.text(stream.until),
          stream_time: durationText(minutesOf(stream)),
        })),
    ),
  fetchReportsAngelSummary: (request) => summary('call', request),
  // A month that the summary lists for its earnings alone has no entries here.
  fetchReportsAngelDetail: (request) =>
    detail(
      'call',
      request,
      ({ calls }) => calls,
      (calls) =>
        calls.map((call) => ({
          call_time: request.world.clock.text(call.at),
          hangup_time: request.world.clock.text(call.until),
          charged_minutes: minutesOf(call),
        })),
    ),
  fetchReportCatnipSummary: (request) => ({
    ...summary('catnip', request),
    current_month_record_after_weight: withBonus(
      request.world,
      request.me,
      workMonth(request.world.clock.now(), request.me),
    ),
    current_month_diamond_record: [{ total_diamonds: 0 }],
  }),
  fetchReportCatnipDetail: (request) => ({
    ...detail(
      'catnip',
      request,
      ({ earnings }) => earnings,
      (earnings) =>
        byDay(earnings).map(([date_string, all]) => ({
          date_string,
          total_catnips: all.reduce((sum, { catnip }) => sum + catnip, 0),
        })),
    ),
    summary_record_after_weight: withBonus(
      request.world,
      request.me,
      request.text('specific_month'),
    ),
  }),

  fetchReportWithdrawSummary: ({ world: { payouts, clock }, me }) => ({
    pending_amount: payouts.pending(me),
    cash_count: payouts.balance(me),
    diamond: 0,
    histories: payouts
      .of(me, 'cash')
      .filter(({ at }) => at > clock.now() - TWO_MONTHS)
      .map(({ amount, at }) => ({
        created_at: timeText(at, me),
        pay_date: payDay(at, me),
        cash_count: amount,
      })),
  }),
  requestWithdrawCash: ({ world, me, number }) => {
    world.payouts.withdraw(me, number('cash_count'));
    return { success: true };
  },

  // Only the requested page of exchanges is turned into rows, and their times are cut to the date.
  fetchWithdrawHistory: ({ world: { payouts }, me, page }) => ({
    records: page(payouts.of(me, 'cans')).map(({ amount, at }) => ({
      created_at: timeText(at, me).slice(0, 10),
      exchange_amount: amount,
    })),
    convertible_cans: payouts.convertible(me),
    exchange_threshold: LEAST_CATNIPS,
    can_exchange: payouts.convertible(me) > 0,
    has_exchanged: payouts.hasExchanged(me),
    can_apply: payouts.mayApply(me),
    diamond: 0,
  }),
  // The balance is read after the exchange, so the answer shows what the member has then.
  withdrawCans: ({ world, me }) => {
    world.payouts.exchange(me);
    return { success: true, cans: me.coin };
  },
  // Used and expired coupons stay in the list; the count takes only unused ones that expire later
  // than now.
  fetchCallCoupons: ({ world: { coupons, clock }, me }) => {
    const mine = coupons.of(me);
    return {
      data: mine.map(({ id, minutes, expiresAt, usedAt, usedWith }) => ({
        id,
        minutes,
        expires_at: clock.text(expiresAt),
        redeemed_at: usedAt && clock.text(usedAt),
        redeemed_at_user_id: usedWith?.id,
      })),
      meta: {
        valid_count: mine.filter(({ usedAt, expiresAt }) => !usedAt && expiresAt > clock.now())
          .length,
      },
    };
  },
};
