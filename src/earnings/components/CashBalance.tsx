/*
 * Shows the cash balance next to one button, which either withdraws or fetches the report again.
 * `useCashWithdrawal` decides which of them is offered and whether it can be pressed; this
 * component only draws its answer.
 */
import { StyleSheet, Text, View } from 'react-native';
import type { CashReport } from '@/api/routes/earnings';
import { getTheme } from '@/core/Theme';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { Button } from '@/ui/Button';
import { textStyles } from '@/ui/textStyles';
import type { Tell } from '@/ui/useTell';
import { useCashWithdrawal } from '../state/useCashWithdrawal';
import type { KeptReply } from '../state/useReport';
import { FigureCard } from './FigureCard';

/** The balance for payment, and its button. */
export function CashBalance({ reply, tell }: { reply: KeptReply<CashReport>; tell: Tell }) {
  // `hasLostTrack` goes before the rest: while it is set, the retry button with `reply.renew`
  // takes the place of the withdrawal, so `canWithdraw` and `isBusy` have no effect. A balance
  // that is not there is shown as 0.
  const { isBusy, hasLostTrack, canWithdraw, withdraw } = useCashWithdrawal(reply, tell);
  return (
    <FigureCard
      title={Strings.angelReportsSummaryView_withdrawBalance}
      hint={Strings.angelReportsSummaryView_withdrawBalanceHint}
    >
      <View style={styles.row}>
        <Text style={[textStyles.display, styles.amount]}>
          <Text style={textStyles.small}>{'NT$ '}</Text>
          {commafy(reply.value?.cash_count ?? 0)}
        </Text>
        {hasLostTrack ? (
          <Button tone="quiet" text={Strings.retry} onPress={reply.renew} />
        ) : (
          <Button
            text={Strings.angelReportsSummaryView_tabWithdrawRecords}
            busy={isBusy}
            disabled={!canWithdraw}
            onPress={withdraw}
          />
        )}
      </View>
    </FigureCard>
  );
}

/**
 * `amount` takes the free width, which keeps the button at the end of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: getTheme().space.m },
  amount: { flex: 1 },
});
