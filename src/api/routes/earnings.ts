import type { CallCoupon } from '@/models/user/MemberCoupons';
import { success } from '../replies';
import { get, none, type Page, params, post, raw } from '../route';

interface Month {
  specific_month: string;
}

/** What hosts earn, and what becomes of it. */
export const earnings = {
  fetchAngelReportsSummary: get('/api/angel_reports/summary', none, raw<{ catnips?: number }[]>()),
  /** The month is written "2026/01". */
  fetchStreamerReportsSummary: get(
    '/api/streamer_reports/summary',
    none,
    raw<{ month: string; catnips?: number }[]>(),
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

  fetchReportWithdrawSummary: get(
    '/api/cash_change',
    none,
    raw<{
      pending_amount?: number;
      cash_count?: number;
      diamond?: number;
      histories?: { created_at?: string; pay_date?: string; cash_count?: number }[];
      records?: EarningsRecord[];
    }>(),
  ),
  requestWithdrawCash: post('/api/cash_change', params<{ cash_count: number }>(), success),
  fetchWithdrawHistory: get(
    '/api/exchange/streamer_catnip_historical_records',
    params<Page>(),
    raw<{
      records?: { created_at?: string; exchange_amount?: number }[];
      convertible_cans?: number;
      exchange_threshold?: number;
      can_exchange?: boolean;
      has_exchanged?: boolean;
      can_apply?: boolean;
      diamond?: number;
    }>(),
  ),
  withdrawCans: post(
    '/api/exchange/catnip_exchange',
    params<{ exchange_type: 'cans' | 'cash' | 'diamonds' }>(),
    raw<{
      success?: boolean;
      /** The new balance. */
      cans?: number;
    }>(),
  ),
  fetchCallCoupons: get(
    '/api/call_coupons',
    none,
    raw<{ data?: CallCoupon[]; meta?: { valid_count?: number } }>(),
  ),
};

/** A month's or a day's figures; which of them are there depends on the report. */
interface EarningsRecord {
  month?: string;
  valid_count?: number;
  stream_hour?: number;
  stream_time?: string | number;
  charged_minutes?: number;
  charged_msg_count?: number;
  streamer_catnips?: number;
  angel_call_catnips?: number;
  total_catnips?: number;
  total_diamonds?: number;
  [figure: string]: unknown;
}

interface EarningsSummary {
  current_month_record?: EarningsRecord[];
  current_month_record_after_weight?: EarningsRecord[];
  current_month_diamond_record?: EarningsRecord[];
  records?: EarningsRecord[];
}

interface EarningsDetail {
  summary_record?: EarningsRecord[];
  summary_record_after_weight?: EarningsRecord[];
  records?: EarningsRecord[];
}
