/*
 * Turns API requests into rankings that a screen can load. Each request passes through rankingOf,
 * which treats a missing answer as an error and gives the entries their places. For rankings split
 * by time, byPeriod pairs one such list with a title for each duration.
 */
import { ApiClient } from '@/api/ApiClient';
import { Strings } from '@/i18n/Strings';
import { createRanking, type Ranking } from '../createRanking';
import { ranked } from '../ranked';

export interface Period<T> {
  /**
   * A function, so that the text is read from Strings at the time of the call and not when the
   * module loads.
   */
  title: () => string;
  list: Ranking<T>;
}

const client = () => ApiClient.sharedInstance();
/**
 * Every period asks for this one page; the offset never moves on.
 */
const FIRST = { limit: 50, offset: 0 };
const ALL = { places: Number.POSITIVE_INFINITY };
const nobody = () => false;

const rankingOf = <T>(fetch: () => Promise<T[] | null>): Ranking<T> =>
  createRanking(async () => {
    const entries = await fetch();
    // The request has failed: that is not a ranking without anybody.
    if (!entries) throw new Error();
    return ranked(entries, nobody, ALL);
  });

const titles = {
  day: () => Strings.leaderboardView_day,
  week: () => Strings.leaderboardView_week,
  month: () => Strings.leaderboardView_month,
  total: () => Strings.leaderboardView_overall,
};

const byPeriod =
  <T>(
    durations: readonly (keyof typeof titles)[],
    fetch: (page: typeof FIRST & { duration: string }) => Promise<T[] | null>,
  ) =>
  (): Period<T>[] =>
    durations.map((duration) => ({
      title: titles[duration],
      list: rankingOf(() => fetch({ ...FIRST, duration })),
    }));

/** Who has earned most, and who has given most. */
export const memberRankings = {
  premium_charm: byPeriod(['day', 'week', 'month'], (page) =>
    client().fetchProfessionsRanking({ ...page, sort_by_catnip: true }),
  ),
  gift: byPeriod(['day', 'week', 'month'], (page) => client().fetchgGlobalDonatorsRanking(page)),
};

/**
 * Each call builds new lists, so a caller has to keep the result to keep the rows it has loaded.
 */
export const clanRankings = byPeriod(['week', 'total'], (page) => client().fetchClanRanking(page));

/** Hosts, each with their most generous supporter. */
export const coupleRanking = () => rankingOf(() => client().fetchCPRanking({ is_previous: false }));
