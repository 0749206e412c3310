import { Constants } from '@/core/Constants';
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import { storage } from '@/platform/storage';
import type { Receipt } from '@/platform/store/types';

/** A receipt that is not accepted yet. The field names are from older versions, whose entries are still read. */
interface FailedReceipt {
  readonly receiptData: string;
  readonly receiptSignature: string | null;
  /** The number of refusals; 0 before the first answer. */
  readonly currentRetryCount: number;
  /** The last refusal. */
  readonly lastFailTime?: string;
  /** The buyer; missing in older entries. */
  readonly memberId?: string;
  readonly productId?: string;
}

const HOLD_MS = 12 * HOUR;
const MOST_TRIES = 10;

export const isDue = ({ lastFailTime }: FailedReceipt) =>
  !lastFailTime || !(Math.abs(serviceNow() - Date.parse(lastFailTime)) < HOLD_MS);

/** The readable fields of an entry; none after too many refusals. */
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

/** Changes run one by one, so that none overwrites another. */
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

/** The receipts that the service has not accepted. They survive a restart. */
export const receiptQueue = {
  read: () => last.then(read),

  /** Call it before asking the service, so that no crash loses the purchase. */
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

  /** Counts a refusal: the receipt is sent again some hours later, a few times at most. */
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
