/*
 * Exchanges a member's catnips for cans and brings the worth, the coin count and the history up to
 * date. Presses go through once to request; its answer, or one that arrives late, is handled by
 * take.
 */
import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { reasonOf } from '@/core/reasonOf';
import { updateUserCoin } from '@/core/session/member';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Tell } from '@/ui/useTell';
import { type Exchange, WithdrawType } from './exchange';

/** Changes all catnips that can be changed into cans. After the service has answered, there are no more. */
export function useCansExchange({ worth, history }: Exchange, tell: Tell) {
  const { isBusy, once } = useOneAtATime();
  const [isDone, setDone] = useState(false);

  const fail = (reason?: string) =>
    tell([Strings.withdrawView_withdrawFailed, reason].filter(Boolean).join('\n'), 'icon_report');

  function take({ success, cans }: { success?: boolean; cans?: number }): void {
    setDone(true);
    if (success) {
      // Shows at once that nothing is left to change, before the history has loaded again.
      worth.set({ ...worth.get(), convertible_cans: 0, has_exchanged: true });
      tell(Strings.withdrawView_withdrawSuccess, 'icon_check');
      // cans is the member's new total, not what was added.
      if (cans !== undefined) updateUserCoin(cans);
    } else fail();
  }

  async function request(): Promise<void> {
    const { withdrawCans } = ApiClient.sharedInstance();
    const all = { exchange_type: WithdrawType.Cans };
    try {
      const answer = await payOnce(withdrawCans, [all], {
        arrive(late) {
          take(late);
          void history.load();
        },
      });
      take(answer);
    } catch (error) {
      fail(reasonOf(error));
    }
    // Also after a failure, because the exchange may have gone through although its answer was
    // lost.
    await history.load();
  }
  return { isBusy, isDone, exchange: () => void once(request) };
}
