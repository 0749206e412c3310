/*
 * Describes the monthly earnings reports as data: which pages a member gets, how a page loads its
 * summary and its months, and which figures it shows to which class of host. The parts meet like
 * this: pagesFor gives the page numbers, a number finds the report, hostClassOf picks the figures
 * and toldBy reads them out of a loaded record. Cash has a page but no entry in reports. Labels
 * are read from Strings on import, so the strings must be loaded first.
 */
import { ApiClient } from '@/api/ApiClient';
import type {
  EarningsDetail,
  EarningsFigures,
  EarningsRecord,
  EarningsSummary,
} from '@/api/routes/earnings';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { dayAndTime } from './times';

/**
 * These numbers are the keys of reports and pageNames, not positions in the list from pagesFor:
 * without the Angel page, Catnip comes second but is still 2.
 */
export const PageIndex = { Stream: 0, Angel: 1, Catnip: 2, Withdraw: 3 } as const;
type PageIndex = (typeof PageIndex)[keyof typeof PageIndex];
/** The pages that tell of one kind of work; the last one tells of cash. */
export type ReportIndex = Exclude<PageIndex, typeof PageIndex.Withdraw>;

/** Hosts of paid calls and streamers have contracts; amateurs have none, whatever else they are. */
type HostClass = 'angel' | 'streamer' | 'amateur';

/**
 * Amateur is tested first because such a member may be marked isAngel as well. A missing member
 * counts as a streamer.
 */
export function hostClassOf(me?: User): HostClass {
  if (me?.isAmateurUser) return 'amateur';
  return me?.isAngel ? 'angel' : 'streamer';
}

/**
 * An angel with enableCashChange gets [0, 1, 2, 3]. An amateur gets [0, 2] even with both flags
 * set, since the cash page also asks for a contract.
 */
export function pagesFor(me?: User): PageIndex[] {
  const hostClass = hostClassOf(me);
  const { Stream, Angel, Catnip, Withdraw } = PageIndex;
  return [
    Stream,
    ...(hostClass === 'angel' ? [Angel] : []),
    Catnip,
    ...(hostClass !== 'amateur' && me?.enableCashChange ? [Withdraw] : []),
  ];
}

export const pageNames: Record<PageIndex, string> = {
  [PageIndex.Stream]: Strings.angelReportsSummaryView_tabLive,
  [PageIndex.Angel]: Strings.angelReportsSummaryView_tabAngelRecords,
  [PageIndex.Catnip]: Strings.angelReportsSummaryView_tabAllRecords,
  [PageIndex.Withdraw]: Strings.angelReportsSummaryView_tabWithdrawRecords,
};

interface Figure {
  label: string;
  of: keyof EarningsFigures;
}
type PerClass = Record<HostClass, readonly Figure[]>;

/** A figure as it is read. */
export interface Told {
  label: string;
  amount?: number | string;
}

/**
 * Keeps the order of the figures. A figure the record lacks keeps its label with an undefined
 * amount, so nothing unknown turns into 0.
 */
export const toldBy = (record: EarningsFigures = {}, figures: readonly Figure[]): Told[] =>
  figures.map(({ label, of }) => ({ label, amount: record[of] }));

interface Report {
  fetchSummary: () => Promise<EarningsSummary>;
  fetchMonth: (month: string) => Promise<EarningsDetail>;
  /** The figures of this month beside all others, and of a month on its own page. */
  summary: { title: string; figures: PerClass };
  month: { title: string; figures: PerClass };
  /** Explains the figures. */
  hint?: string;
  history: { title: string; subtitle: string; hint?: string; empty: string };
  /** The figure that stands for a month in the list of all, and for an entry in the list of a month. */
  total: keyof EarningsFigures;
  /**
   * May differ from total: for calls, a month is told by valid_count and a single call by
   * charged_minutes.
   */
  entryTotal: keyof EarningsFigures;
  entryName: (entry: EarningsRecord) => string;
}

/**
 * Gives the three classes the same figures; a property written after the spread replaces the list
 * of one class.
 */
const everybody = (figures: readonly Figure[]): PerClass => ({
  angel: figures,
  streamer: figures,
  amateur: figures,
});

const duration: Figure = { label: Strings.angelReportsSummaryView_hours, of: 'stream_time' };
/**
 * The spread has to come first: it would otherwise overwrite the amateur's own list, which is the
 * duration alone.
 */
const streaming: PerClass = {
  ...everybody([
    { label: Strings.angelReportsSummaryView_validDay, of: 'valid_count' },
    { label: Strings.angelReportsSummaryView_validTime, of: 'stream_hour' },
    duration,
  ]),
  amateur: [duration],
};

const calling = everybody([
  { label: Strings.angelReportsSummaryView_angelValidTime, of: 'valid_count' },
  { label: Strings.angelReportsSummaryView_angelTimes, of: 'charged_minutes' },
  { label: Strings.angelReportsSummaryView_angelPrivateForums, of: 'charged_msg_count' },
]);

const fromStreams: Figure = {
  label: Strings.angelReportsSummaryView_catnipRecordStreamHint,
  of: 'streamer_catnips',
};
const fromCalls: Figure = {
  label: Strings.angelReportsSummaryView_catnipRecordAngelHint,
  of: 'angel_call_catnips',
};
const allCatnips: Figure = {
  label: Strings.angelReportsSummaryView_catnipRecordAllHint,
  of: 'total_catnips',
};
const earning: PerClass = {
  ...everybody([fromStreams]),
  angel: [fromStreams, fromCalls, allCatnips],
};

const withBonus: Figure = {
  label: Strings.angelReportsSummaryView_levelAdditionalCatnipRecord,
  of: 'streamer_catnips',
};
/** The catnips of a month after what the host's level adds to them. */
export const bonusFigures: PerClass = {
  ...everybody([withBonus]),
  angel: [withBonus, fromCalls, allCatnips],
};

const client = () => ApiClient.sharedInstance();
/**
 * Times that are missing are left out together with the dash, so a call without hangup_time reads
 * 04/01 21:05.
 */
const period = (...times: (string | undefined)[]) =>
  times.flatMap((time) => (time ? [dayAndTime(time)] : [])).join(' - ');

/**
 * The type demands an entry for each page but cash, so a new page number does not compile until
 * its report is here.
 */
export const reports: Record<ReportIndex, Report> = {
  [PageIndex.Stream]: {
    // The client is looked up at the time of the call, not when the module loads.
    fetchSummary: () => client().fetchReportsStreamSummary(),
    fetchMonth: (specific_month) => client().fetchReportsStreamDetail({ specific_month }),
    summary: { title: Strings.angelReportsSummaryView_record, figures: streaming },
    month: { title: Strings.angelReportsDetailView_record, figures: streaming },
    hint: Strings.angelReportsSummaryView_validDayHint,
    history: {
      title: Strings.angelReportsSummaryView_callRecord,
      subtitle: Strings.angelReportsSummaryView_callRecordSubTitle,
      hint: Strings.angelReportsSummaryView_historyRecordHint,
      empty: Strings.angelReportsSummaryView_noStreams,
    },
    total: 'stream_time',
    entryTotal: 'stream_time',
    entryName: ({ start_time, end_time }) => period(start_time, end_time),
  },
  [PageIndex.Angel]: {
    fetchSummary: () => client().fetchReportsAngelSummary(),
    fetchMonth: (specific_month) => client().fetchReportsAngelDetail({ specific_month }),
    summary: { title: Strings.angelReportsSummaryView_angelRecord, figures: calling },
    month: { title: Strings.angelReportsDetailView_angelMonthRecord, figures: calling },
    hint: Strings.angelReportsSummaryView_angelRecordHint,
    history: {
      title: Strings.angelReportsSummaryView_angelCallRecord,
      subtitle: Strings.angelReportsSummaryView_angelCallRecordSubTitle,
      hint: Strings.angelReportsSummaryView_angelHistoryRecordHint,
      empty: Strings.angelReportsSummaryView_noCalls,
    },
    total: 'valid_count',
    entryTotal: 'charged_minutes',
    entryName: ({ call_time, hangup_time }) => period(call_time, hangup_time),
  },
  [PageIndex.Catnip]: {
    fetchSummary: () => client().fetchReportCatnipSummary(),
    fetchMonth: (specific_month) => client().fetchReportCatnipDetail({ specific_month }),
    summary: { title: Strings.angelReportsSummaryView_catnipRecord, figures: earning },
    month: {
      title: Strings.angelReportsSummaryView_catnipMonthRecord,
      figures: { ...earning, amateur: [allCatnips] },
    },
    history: {
      title: Strings.angelReportsSummaryView_catnipRecordHistory,
      subtitle: Strings.angelReportsSummaryView_catnipCallRecordSubTitle,
      empty: Strings.angelReportsSummaryView_noStreams,
    },
    total: 'total_catnips',
    entryTotal: 'total_catnips',
    // Drops the year: in 2024/04/01 the first slash is at 4, so the text from 5 on, 04/01,
    // remains. Without a slash indexOf gives -1 and the whole text stays.
    entryName: ({ date_string = '' }) => date_string.slice(date_string.indexOf('/') + 1),
  },
};
