import { Constants } from '@/core/Constants';
import { serviceNow } from '@/core/time/serviceClock';
import { HOUR } from '@/core/time/units';
import { isIOS } from '@/platform/os';
import { storage } from '@/platform/storage';
import type { StorePurchase } from '@/platform/store/types';

/**
 * A purchase that is paid, and that the service has not accepted yet. The first four field names are from older
 * versions, whose entries are still read.
 */
export interface Owed {
  readonly receiptData: string;
  readonly receiptSignature: string | null;
  /** The number of refusals; 0 before the first answer. */
  readonly currentRetryCount: number;
  /** The last refusal. */
  readonly lastFailTime?: string;
  /** The store's number for the purchase. Older entries have their receipt in its place. */
  readonly purchaseId: string;
  /** The buyer; missing in older entries. */
  readonly memberId?: string;
  readonly productId: string;
  /** The member has bought it in this app, and waits for it: for so many cans, or 0 for anything else. */
  readonly awaited?: { readonly cans: number };
  /** See `Receipt`. */
  readonly isOld?: boolean;
  /** See `StorePurchase`. */
  readonly isRenewal?: boolean;
}

const HOLD_MS = 12 * HOUR;
const MOST_TRIES = 10;

export const isDue = ({ lastFailTime }: Owed) =>
  !lastFailTime || !(Math.abs(serviceNow() - Date.parse(lastFailTime)) < HOLD_MS);

/** Older entries lack the product; Android's receipts name it. */
function productIn(receiptData: string): string {
  try {
    return String(JSON.parse(receiptData).productId ?? '');
  } catch {
    return '';
  }
}

/** The readable fields of an entry; none after too many refusals. */
function entryOf(stored: Partial<Owed> | null): Owed[] {
  const { receiptData, receiptSignature = null, currentRetryCount } = stored ?? {};
  const tries = Number(currentRetryCount) || 0;
  if (typeof receiptData !== 'string' || tries > MOST_TRIES) return [];
  const old = { purchaseId: receiptData, productId: productIn(receiptData) };
  return [{ ...old, ...stored, receiptData, receiptSignature, currentRetryCount: tries }];
}

async function read(): Promise<readonly Owed[]> {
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

/** A full disk must not stop the delivery: the storage remembers what it can't write until the app ends. */
function change(next: (entries: readonly Owed[]) => readonly Owed[]): Promise<void> {
  const changed = last
    .then(async () => storage.set(Constants.FAIL_RECEIPT_ITEMS, JSON.stringify(next(await read()))))
    .catch(() => {});
  last = changed;
  return changed;
}

/** What is owed to members. It survives a restart. */
export const receiptQueue = {
  read: () => last.then(read),

  /** Call it before asking the service, so that no crash loses the purchase. */
  keep: (
    { id, productId, buyer, receipt, isRenewal }: StorePurchase,
    awaited?: Owed['awaited'],
  ): Promise<void> =>
    change((entries) => {
      const known = entries.find(
        ({ purchaseId }) => purchaseId === id || purchaseId === receipt.data,
      );
      if (known)
        return entries.map((one) => (one === known && awaited ? { ...one, awaited } : one));
      const entry = {
        receiptData: receipt.data,
        receiptSignature: receipt.signature ?? null,
        currentRetryCount: 0,
        purchaseId: id,
        memberId: buyer,
        productId,
        awaited,
        isOld: receipt.isOld,
        isRenewal,
      };
      return [...entries, entry];
    }),

  /** Counts a refusal: the receipt is sent again some hours later, a few times at most. */
  countTry: ({ purchaseId }: Owed): Promise<void> =>
    change((entries) =>
      entries.map((entry) =>
        entry.purchaseId === purchaseId
          ? {
              ...entry,
              currentRetryCount: entry.currentRetryCount + 1,
              lastFailTime: new Date(serviceNow()).toISOString(),
            }
          : entry,
      ),
    ),

  /** The service has accepted it. An iPhone's receipt covers what the member has bought before, too. */
  accept: ({ purchaseId, memberId }: Owed): Promise<void> =>
    change((entries) => {
      const place = entries.findIndex((entry) => entry.purchaseId === purchaseId);
      const isCovered = (entry: Owed, index: number) =>
        index === place || (isIOS && index < place && entry.memberId === memberId);
      return entries.filter((entry, index) => !isCovered(entry, index));
    }),

  drop: ({ purchaseId }: Owed): Promise<void> =>
    change((entries) => entries.filter((entry) => entry.purchaseId !== purchaseId)),
};
