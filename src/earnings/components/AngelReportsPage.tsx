/*
 * Shows the earnings for one kind of work, with the `reports` entry of that page deciding what is
 * fetched and how it is worded. Once the report has come, the current month stands in a card on
 * top, followed by a row for each recorded month or, when there are none, an empty state. Pressing
 * a row opens the detail view for its month.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { getTheme } from '@/core/Theme';
import { monthOfHosts } from '@/core/time/dates';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { goLive } from '@/live/goLive';
import type { Navigator } from '@/platform/navigator/types';
import { EmptyState } from '@/ui/EmptyState';
import { Group } from '@/ui/Group';
import { Loaded } from '@/ui/Loaded';
import { PageIndex, type ReportIndex, reports } from '../state/reports';
import { useReport } from '../state/useReport';
import { FigureRow } from './FigureRow';
import { Figures } from './Figures';
import { MonthCard } from './MonthCard';
import { RecordsHead } from './RecordsHead';

/** The earnings of one kind of work: this month, and every month before. */
export function AngelReportsPage({ page, navigator }: { page: ReportIndex; navigator: Navigator }) {
  const me = useUser();
  // `total` is the name of the record field that a row shows as its figure, so the same list
  // serves records whose sums are kept under different names.
  const { fetchSummary, history, total } = reports[page];
  // Both conditions must hold: the Catnip page, and a member for whom diamonds are visible.
  // Without a loaded member the value is undefined, and React draws nothing for it.
  const showsDiamonds = page === PageIndex.Catnip && me?.enableDiamondReward?.visible;
  // The month goes along twice, as the title of the next screen and as its parameter. It is the
  // month as it stands in the record, even where the row is labelled as the current month.
  const open = (month: string) =>
    navigator.push({
      screen: 'views.AngelReportsDetailView',
      title: month,
      passProps: { month, pageIndex: page },
    });

  // The current records arrive as lists of which the first entry is used; with an empty or missing
  // list the card gets undefined. An empty `records` and a missing one both lead to the empty
  // state.
  return (
    <Loaded reply={useReport(fetchSummary)}>
      {(report) => (
        <ScrollView contentContainerStyle={styles.page}>
          <MonthCard
            page={page}
            as="summary"
            record={report.current_month_record?.[0]}
            withBonus={report.current_month_record_after_weight?.[0]}
          >
            {showsDiamonds && (
              <Figures
                figures={[
                  {
                    label: Strings.angelReportsDetailView_diamond,
                    amount: report.current_month_diamond_record?.[0]?.total_diamonds,
                  },
                ]}
              />
            )}
          </MonthCard>
          {report.records?.length ? (
            <>
              <RecordsHead title={history.title} subtitle={history.subtitle} />
              <Group hint={history.hint}>
                {report.records.map(({ month = '', [total]: figure }) => (
                  <FigureRow
                    key={month}
                    title={
                      month === monthOfHosts()
                        ? Strings.angelReportsSummaryView_currentMonth
                        : month
                    }
                    figure={figure}
                    onPress={() => open(month)}
                  />
                ))}
              </Group>
            </>
          ) : (
            <EmptyState
              picture="img_match_cat"
              title={history.empty}
              action={
                // Calls come by themselves.
                page === PageIndex.Angel
                  ? undefined
                  : {
                      text: Strings.startLive,
                      onPress: () => void goLive(navigator),
                      startsTalk: true,
                    }
              }
            />
          )}
        </ScrollView>
      )}
    </Loaded>
  );
}

const { space } = getTheme();
/**
 * `flexGrow` lets short content, such as the empty state, fill the height of the screen, while
 * longer content still scrolls.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: space.m, padding: space.l, paddingBottom: space.xxl },
});
