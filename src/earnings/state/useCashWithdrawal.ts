import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { CashReport } from '@/api/routes/earnings';
import { isRefusal } from '@/api/ServerError';
import { payOnce } from '@/core/payOnce';
import { reasonOf } from '@/core/reasonOf';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import type { KeptReply } from './useReport';

const LEAST_CASH = 1000;

/** Pays out the whole balance. Once that may have been done, nothing more is paid out before the new balance is here. */
export function useCashWithdrawal(reply: KeptReply<CashReport>, tell: (text: string) => void) {
  const { value, error, renew } = reply;
  const { cash_count = 0 } = value ?? {};
  const { isBusy, once } = useOneAtATime();
  const [spent, setSpent] = useState<CashReport>();
  const isOld = value !== undefined && spent === value;

  async function request(): Promise<void> {
    try {
      const { requestWithdrawCash } = ApiClient.sharedInstance();
      const { success } = await payOnce(requestWithdrawCash, [{ cash_count }], {
        // The whole balance, however much it is by then.
        which: 'balance',
        arrive: renew,
      });
      tell(success ? Strings.angelReportsSummaryView_withdrawProcessHint : Strings.tryAgainLater);
      if (!success) return;
    } catch (failure) {
      if (isRefusal(failure)) return Alerts.failure(failure);
      tell(reasonOf(failure));
    }
    setSpent(value);
    renew();
  }

  return {
    isBusy: isBusy || (isOld && !error),
    /** The new balance could not be loaded. */
    hasLostTrack: isOld && Boolean(error),
    canWithdraw: cash_count >= LEAST_CASH,
    withdraw: () => void once(request),
  };
}
