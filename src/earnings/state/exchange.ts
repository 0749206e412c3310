/*
 * Keeps what a member's catnips are worth beside the paged list of past exchanges, both fed by the
 * same request. The records of a page go to the list, and the rest of the first page's reply goes
 * to the worth store.
 */
import { ApiClient } from '@/api/ApiClient';
import type { ExchangeRecord, ExchangeReport } from '@/api/routes/earnings';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';

export const WithdrawType = { Cans: 'cans', Cash: 'cash', Diamonds: 'diamonds' } as const;
export type WithdrawType = (typeof WithdrawType)[keyof typeof WithdrawType];

/** The value of a member's catnips, and the exchanges for cans so far. Both come with the first page. */
export function createExchange() {
  const worth = createStore<Omit<ExchangeReport, 'records'>>({});
  let newest = 0;
  const history = createPagedList<ExchangeRecord>({
    async fetch(page) {
      newest += 1;
      const number = newest;
      const { records = [], ...rest } = await ApiClient.sharedInstance().fetchWithdrawHistory(page);
      // A late reply to an earlier load must not overwrite a newer worth: once load 2 has started,
      // reply 1 has number 1 against newest 2 and is left out.
      if (page.offset === 0 && number === newest) worth.set(rest);
      return records;
    },
    keyOf: ({ created_at, exchange_amount }) => `${created_at} ${exchange_amount}`,
  });
  return { worth, history };
}
export type Exchange = ReturnType<typeof createExchange>;

/** 12,345 or 12,345.50 */
export const amountText = (amount = 0) =>
  amount.toLocaleString(
    'en',
    Number.isInteger(amount) ? {} : { minimumFractionDigits: 2, maximumFractionDigits: 2 },
  );
