/*
 * Puts together the cash page from a single report: the pending amount, the diamonds where they
 * are visible, the balance with its withdrawal, and the past payments. The same `reply` feeds the
 * page and `CashBalance`, which can renew it from its retry button. Messages from the withdrawal
 * come back up through `tell` and appear as `hint`.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { ApiClient } from '@/api/ApiClient';
import { getTheme } from '@/core/Theme';
import { useUser } from '@/core/useUser';
import { Strings } from '@/i18n/Strings';
import { Group } from '@/ui/Group';
import { Loaded } from '@/ui/Loaded';
import { useTell } from '@/ui/useTell';
import { useReport } from '../state/useReport';
import { CashBalance } from './CashBalance';
import { CashWithdrawRow } from './CashWithdrawRow';
import { FigureCard } from './FigureCard';
import { Figures } from './Figures';
import { RecordsHead } from './RecordsHead';

/** The cash payments to a host under contract. */
export function CashPage() {
  // Undefined while there is no member, which leaves the diamond card out.
  const showsDiamonds = useUser()?.enableDiamondReward?.visible;
  // `tell` is handed down to the balance, while `hint` is drawn here beside `Loaded` and not
  // inside it, so it does not depend on the report being shown.
  const { tell, hint } = useTell();
  const reply = useReport(() => ApiClient.sharedInstance().fetchReportWithdrawSummary());
  // A report without `histories` counts as having none, and then the heading and the reminder are
  // left out together with the list. Payments carry no id that is used here, so the time of
  // creation and the amount together make the key of a row.
  return (
    <>
      <Loaded reply={reply}>
        {({ pending_amount, diamond, histories = [] }) => (
          <ScrollView contentContainerStyle={styles.page}>
            <FigureCard
              title={Strings.angelReportsSummaryView_withdrawRecord}
              hint={Strings.angelReportsSummaryView_withdrawRecordHint}
            >
              <Figures
                figures={[
                  {
                    label: Strings.angelReportsSummaryView_catnipRecordStreamHint,
                    amount: pending_amount,
                  },
                ]}
              />
            </FigureCard>
            {showsDiamonds && (
              <FigureCard
                title={Strings.angelReportsDetailView_diamond_title}
                hint={Strings.angelReportsDetailView_diamondHint}
              >
                <Figures
                  figures={[{ label: Strings.angelReportsDetailView_diamond, amount: diamond }]}
                />
              </FigureCard>
            )}
            <CashBalance reply={reply} tell={tell} />
            {histories.length > 0 && (
              <>
                <RecordsHead
                  title={Strings.angelReportsSummaryView_withdrawRecordHistory}
                  subtitle={Strings.angelReportsSummaryView_withdrawRecordSubTitle}
                />
                <Group hint={Strings.angelReportsSummaryView_withdrawTimeReminder}>
                  {histories.map((payment) => (
                    <CashWithdrawRow
                      key={`${payment.created_at} ${payment.cash_count}`}
                      payment={payment}
                    />
                  ))}
                </Group>
              </>
            )}
          </ScrollView>
        )}
      </Loaded>
      {hint}
    </>
  );
}

const { space } = getTheme();
/**
 * The larger padding at the bottom leaves room below the last row when the page is scrolled to its
 * end.
 */
const styles = StyleSheet.create({
  page: { gap: space.m, padding: space.l, paddingBottom: space.xxl },
});
