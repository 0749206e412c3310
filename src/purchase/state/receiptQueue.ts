import { Constants } from '@/core/Constants';
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import { storage } from '@/platform/storage';
import type { Receipt } from '@/platform/store/types';

/** A receipt that the service has not accepted. The names are those of older versions, whose entries are still read. */
interface FailedReceipt {
  readonly receiptData: string;
  readonly receiptSignature: string | null;
  /** How often the service has refused it; 0 while it has given no answer. */
  readonly currentRetryCount: number;
  /** When it last did. */
  readonly lastFailTime?: string;
  /** Who paid. Entries of older versions don't tell. */
  readonly memberId?: string;
  readonly productId?: string;
}

const HOLD_MS = 12 * HOUR;
const MOST_TRIES = 10;

export const isDue = ({ lastFailTime }: FailedReceipt) =>
  !lastFailTime || !(Math.abs(serviceNow() - Date.parse(lastFailTime)) < HOLD_MS);

/** What can be read of an entry. One that was refused too often is gone. */
function entryOf(stored: Partial<FailedReceipt> | null): FailedReceipt[] {
  const { receiptData, receiptSignature = null, currentRetryCount } = stored ?? {};
  const tries = Number(currentRetryCount) || 0;
  if (typeof receiptData !== 'string' || tries > MOST_TRIES) return [];
  return [{ ...stored, receiptData, receiptSignature, currentRetryCount: tries }];
}

async function read(): Promise<readonly FailedReceipt[]> {
  const text = await storage.get(Constants.FAIL_RECEIPT_ITEMS);
  try {
    const entries: unknown = JSON.parse(text ?? '[]');
    return Array.isArray(entries) ? entries.flatMap(entryOf) : [];
  } catch {
    return [];
  }
}

/** Changes come one after the other, so that none overwrites what another has just stored. */
let last: Promise<unknown> = Promise.resolve();

function change(next: (entries: readonly FailedReceipt[]) => readonly FailedReceipt[]) {
  const changed = last.then(async () =>
    storage.set(Constants.FAIL_RECEIPT_ITEMS, JSON.stringify(next(await read()))),
  );
  last = changed.catch(() => {});
  return changed;
}

const isOf =
  ({ data, signature }: Receipt) =>
  ({ receiptData, receiptSignature }: FailedReceipt) =>
    receiptData === data && receiptSignature === (signature ?? null);

/** The receipts that are still owed an answer. They outlive the app. */
export const receiptQueue = {
  read: () => last.then(read),

  /** Before the service is asked, so that nothing that happens meanwhile loses what was paid for. */
  keep: (receipt: Receipt, { memberId, productId }: { memberId?: string; productId: string }) =>
    change((entries) =>
      entries.some(isOf(receipt))
        ? entries
        : [
            ...entries,
            {
              receiptData: receipt.data,
              receiptSignature: receipt.signature ?? null,
              currentRetryCount: 0,
              memberId,
              productId,
            },
          ],
    ),

  /** The service has refused it: it is asked again some hours later, but not for ever. */
  countTry: (receipt: Receipt) =>
    change((entries) =>
      entries.map((entry) =>
        isOf(receipt)(entry)
          ? {
              ...entry,
              currentRetryCount: entry.currentRetryCount + 1,
              lastFailTime: new Date(serviceNow()).toISOString(),
            }
          : entry,
      ),
    ),

  drop: (receipt: Receipt) => change((entries) => entries.filter((entry) => !isOf(receipt)(entry))),
};
