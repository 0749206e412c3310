/*
 * Describes the requests for hosts' earnings reports and for turning earnings into cash, cans or
 * diamonds. Stream, angel and catnip reports come in pairs: a summary without arguments, and a
 * detail for one `Month`. All three pairs share `EarningsSummary` and `EarningsDetail`, so the
 * figures are optional and a reader takes those that its report fills. The two withdrawals are
 * marked `once`.
 */
import type { CallCoupon } from '@/models/user/MemberCoupons';
import { success } from '../replies';
import { get, none, type Page, params, post, raw, rows } from '../route';

interface Month {
  /**
   * A plain string, so the compiler does not check how the month is written.
   */
  specific_month: string;
}

/** What hosts earn, and what becomes of it. */
export const earnings = {
  fetchAngelReportsSummary: get('/api/angel_reports/summary', none, rows<{ catnips?: number }>()),
  /** The month is written "2026/01". */
  fetchStreamerReportsSummary: get(
    '/api/streamer_reports/summary',
    none,
    rows<{ month: string; catnips?: number }>(),
  ),
  fetchReportsStreamSummary: get(
    '/api/streamer_reports/stream_summary',
    none,
    raw<EarningsSummary>(),
  ),
  fetchReportsStreamDetail: get(
    '/api/streamer_reports/stream_detail',
    params<Month>(),
    raw<EarningsDetail>(),
  ),
  fetchReportsAngelSummary: get(
    '/api/streamer_reports/angel_summary',
    none,
    raw<EarningsSummary>(),
  ),
  fetchReportsAngelDetail: get(
    '/api/streamer_reports/angel_detail',
    params<Month>(),
    raw<EarningsDetail>(),
  ),
  fetchReportCatnipSummary: get(
    '/api/streamer_reports/catnip_summary',
    none,
    raw<EarningsSummary>(),
  ),
  fetchReportCatnipDetail: get(
    '/api/streamer_reports/catnip_detail',
    params<Month>(),
    raw<EarningsDetail>(),
  ),

  fetchReportWithdrawSummary: get('/api/cash_change', none, raw<CashReport>()),
  requestWithdrawCash: post('/api/cash_change', params<{ cash_count: number }>(), success, {
    once: true,
  }),
  fetchWithdrawHistory: get(
    '/api/exchange/streamer_catnip_historical_records',
    params<Page>(),
    raw<ExchangeReport>(),
  ),
  withdrawCans: post(
    '/api/exchange/catnip_exchange',
    params<{ exchange_type: 'cans' | 'cash' | 'diamonds' }>(),
    raw<{
      success?: boolean;
      /** The new balance. */
      cans?: number;
    }>(),
    { once: true },
  ),
  fetchCallCoupons: get(
    '/api/call_coupons',
    none,
    raw<{ data?: CallCoupon[]; meta?: { valid_count?: number } }>(),
  ),
};

/** Which of them are there depends on the report. */
export interface EarningsFigures {
  /**
   * A figure that is absent is undefined and not 0, and adding it to a number gives NaN, so put in
   * a default before summing.
   */
  valid_count?: number;
  stream_hour?: number;
  /**
   * Convert before adding: with "90" here, `stream_time + 30` gives "9030" and not 120.
   */
  stream_time?: string | number;
  charged_minutes?: number;
  charged_msg_count?: number;
  streamer_catnips?: number;
  angel_call_catnips?: number;
  total_catnips?: number;
  total_diamonds?: number;
}

/** A month as "2026/01", a day as "2026/01/02", a stream or a call. */
export interface EarningsRecord extends EarningsFigures {
  /**
   * Which of these time fields is filled tells what the record stands for, so test them before
   * choosing a label.
   */
  month?: string;
  date_string?: string;
  start_time?: string;
  end_time?: string;
  call_time?: string;
  hangup_time?: string;
}

/**
 * The figures of the current month come as lists too, so a reader must cope with a missing list
 * and with an empty one.
 */
export interface EarningsSummary {
  current_month_record?: EarningsFigures[];
  current_month_record_after_weight?: EarningsFigures[];
  current_month_diamond_record?: EarningsFigures[];
  records?: EarningsRecord[];
}

export interface EarningsDetail {
  summary_record?: EarningsFigures[];
  summary_record_after_weight?: EarningsFigures[];
  /**
   * The same record type as in a summary, so code that draws rows can serve both.
   */
  records?: EarningsRecord[];
}

export interface CashPayment {
  created_at?: string;
  /** Year-month-day. */
  pay_date?: string;
  cash_count?: number;
}

/**
 * Read by GET from the path to which `requestWithdrawCash` posts, whose own `cash_count` is the
 * amount asked for.
 */
export interface CashReport {
  /** Catnips that are still being checked, and diamonds. */
  pending_amount?: number;
  diamond?: number;
  /** What can be paid out. */
  cash_count?: number;
  histories?: CashPayment[];
}

export interface ExchangeRecord {
  created_at?: string;
  exchange_amount?: number;
}

/**
 * The page arguments of `fetchWithdrawHistory` go with this reply, which holds the balances and
 * flags beside the records.
 */
export interface ExchangeReport {
  records?: ExchangeRecord[];
  convertible_cans?: number;
  /** The catnips of a month that it takes. */
  exchange_threshold?: number;
  /**
   * This flag and the two after it are independent and optional; a plain truth test reads a
   * missing one as no.
   */
  can_exchange?: boolean;
  has_exchanged?: boolean;
  can_apply?: boolean;
  diamond?: number;
}
