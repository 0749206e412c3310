import type { CashPayment } from '@/api/routes/earnings';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { ListRow } from '@/ui/ListRow';

/** Money that a host has asked for, and the day on which it comes. */
export function CashWithdrawRow({ payment }: { payment: CashPayment }) {
  const { created_at = '', pay_date, cash_count = 0 } = payment;
  const [, month, day] = pay_date?.split('-').map(Number) ?? [];
  return (
    <ListRow
      title={`NT$${commafy(cash_count)}`}
      detail={created_at.split(' ')[0]}
      value={
        month && day
          ? Strings.formatString(Strings.angelReportsSummaryView_withdrawRecordMoney, month, day)
          : undefined
      }
    />
  );
}
