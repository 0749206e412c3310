import type { earnings as family } from '@/api/routes/earnings';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { Refusal } from '../world/Refusal';
import type { Earning, Work } from '../world/Wallet';

const SMALLEST_EXCHANGE = 100;

const mine = ({ world, me }: ApiRequest, ...works: Work[]): Earning[] =>
  world.wallet.earnings.filter(
    ({ member, work }) => member === me && (works.length === 0 || works.includes(work)),
  );

const sum = (earnings: Earning[], figure: 'catnip' | 'minutes') =>
  earnings.reduce((total, earning) => total + earning[figure], 0);

/** As the reports write a month: 2026/01. */
const monthOf = (world: ApiRequest['world'], at: number) =>
  world.clock.text(at).slice(0, 7).replace('-', '/');

const figures = (earnings: Earning[]) => {
  const calls = earnings.filter(({ work }) => work === 'call');
  const messages = earnings.filter(({ work }) => work === 'message');
  const streams = earnings.filter(({ work }) => work === 'stream');
  const minutes = sum(streams, 'minutes');
  return {
    valid_count: new Set(earnings.map(({ at }) => new Date(at).toDateString())).size,
    stream_hour: Math.floor(minutes / 60),
    stream_time: minutes,
    charged_minutes: sum(calls, 'minutes'),
    charged_msg_count: messages.length,
    streamer_catnips: sum(streams, 'catnip'),
    angel_call_catnips: sum(calls, 'catnip') + sum(messages, 'catnip'),
    total_catnips: sum(earnings, 'catnip'),
  };
};

const byMonth = (request: ApiRequest, earnings: Earning[]) =>
  [...new Set(earnings.map(({ at }) => monthOf(request.world, at)))]
    .sort()
    .reverse()
    .map((month) => ({
      month,
      ...figures(earnings.filter(({ at }) => monthOf(request.world, at) === month)),
    }));

const summary =
  (...works: Work[]) =>
  (request: ApiRequest) => {
    const all = mine(request, ...works);
    const now = monthOf(request.world, request.world.clock.now());
    const current = figures(all.filter(({ at }) => monthOf(request.world, at) === now));
    return {
      current_month_record: [current],
      current_month_record_after_weight: [current],
      current_month_diamond_record: [{ total_diamonds: 0 }],
      records: byMonth(request, all),
    };
  };

const detail =
  (...works: Work[]) =>
  (request: ApiRequest) => {
    const { world, text } = request;
    const month = mine(request, ...works).filter(
      ({ at }) => monthOf(world, at) === text('specific_month'),
    );
    return {
      summary_record: [figures(month)],
      summary_record_after_weight: [figures(month)],
      records: month.map(({ at, minutes, catnip }) => {
        const start = world.clock.text(at);
        const end = world.clock.text(at + minutes * 60_000);
        return {
          start_time: start,
          end_time: end,
          stream_time: minutes,
          call_time: start,
          hangup_time: end,
          charged_minutes: minutes,
          date_string: start.slice(0, 10).replaceAll('-', '/'),
          total_catnips: catnip,
        };
      }),
    };
  };

export const earnings: HandlersFor<typeof family> = {
  fetchAngelReportsSummary: ({ me }) => [{ catnips: me.catnip }],
  fetchStreamerReportsSummary: (request) =>
    byMonth(request, mine(request)).map(({ month, total_catnips }) => ({
      month,
      catnips: total_catnips,
    })),
  fetchReportsStreamSummary: summary('stream'),
  fetchReportsStreamDetail: detail('stream'),
  fetchReportsAngelSummary: summary('call', 'message'),
  fetchReportsAngelDetail: detail('call', 'message'),
  fetchReportCatnipSummary: summary(),
  fetchReportCatnipDetail: detail(),

  fetchReportWithdrawSummary: (request) => ({
    pending_amount: 0,
    cash_count: request.me.catnip,
    diamond: 0,
    histories: [],
    records: byMonth(request, mine(request)),
  }),
  requestWithdrawCash: ({ me, number }) => {
    const cash = number('cash_count');
    if (cash <= 0 || cash > me.catnip) throw new Refusal('You have not earned that much yet.');
    me.catnip -= cash;
    return { success: true };
  },
  fetchWithdrawHistory: ({ me }) => ({
    records: [],
    convertible_cans: me.catnip,
    exchange_threshold: SMALLEST_EXCHANGE,
    can_exchange: me.catnip >= SMALLEST_EXCHANGE,
    has_exchanged: false,
    can_apply: false,
    diamond: 0,
  }),
  withdrawCans: ({ me }) => {
    if (me.catnip < SMALLEST_EXCHANGE) throw new Refusal('You have not earned that much yet.');
    me.coin += me.catnip;
    me.catnip = 0;
    return { success: true, cans: me.coin };
  },
  fetchCallCoupons: () => ({ data: [], meta: { valid_count: 0 } }),
};
